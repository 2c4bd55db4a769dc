/*
 * Keeps voices either on a stack of free ones or in a list of rented ones. Init fills the stack,
 * Borrow moves a voice to the list, and Update, called once a frame, sends ended voices back
 * through Return.
 */
using Engine.Sound;

namespace Mewkin2;

/// <summary>The hundred voices there are. Who asks for one more hears nothing, and nothing waits for it.</summary>
public static class AudioObjectPool
{
    public const int PoolCount = 100;

    static readonly Stack<AudioObject> m_Pool = new(PoolCount);
    static readonly List<AudioObject> m_RentedList = new(PoolCount);
    /// <summary>
    /// Return removes from m_RentedList, which would break a foreach over it, so voices to be
    /// returned are gathered here first.
    /// </summary>
    static readonly List<AudioObject> m_WorkList = new(PoolCount);

    public static int RentedCount => m_RentedList.Count;

    public static void Init(Transform parent)
    {
        // Destroys the voices of an earlier Init, so that calling it again still leaves PoolCount
        // of them.
        Clear();
        for (var i = 0; i < PoolCount; i++)
            m_Pool.Push(AudioObject.Create(new SceneObject("AudioObject", parent).Add<SoundSource>(), isInitialize: true));
    }

    public static AudioObject? Borrow()
    {
        if (!m_Pool.TryPop(out var voice))
            return null;
        m_RentedList.Add(voice);
        return voice;
    }

    public static void Return(AudioObject voice)
    {
        m_Pool.Push(voice);
        m_RentedList.Remove(voice);
        voice.Stop(isImmidiate: true);
        // Comes before Init, so listeners can still read the voice's audioData.
        voice.Returned();
        voice.Init();
    }

    /// <summary>Once a frame: voices that have ended become free.</summary>
    public static void Update()
    {
        m_WorkList.Clear();
        foreach (var voice in m_RentedList)
        {
            if (!voice.CheckPlaying() && !voice.loop && !voice.IsIntervalPlaying)
                m_WorkList.Add(voice);
            voice.OnExcute();
        }
        foreach (var voice in m_WorkList)
            Return(voice);
        m_WorkList.Clear();
    }

    public static void Clear()
    {
        m_WorkList.Clear();
        m_WorkList.AddRange(m_RentedList);
        // Puts rented voices back on the stack, so that the loop below destroys them as well.
        foreach (var voice in m_WorkList)
            Return(voice);
        m_WorkList.Clear();
        while (m_Pool.TryPop(out var voice))
            voice.Destroy();
    }
}
