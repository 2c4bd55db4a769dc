using System.Collections;

namespace Mewkin2;

/// <summary>
/// The small animated world of a house or a decoration: machines, tools, ways and places, and the script that conducts
/// them. Each feature derives its own, and says who has which place in it.
/// </summary>
public abstract partial class PlayableHolder : Component, IPlayableHolder
{
    /// <summary>An object that scripts find by name.</summary>
    [Serializable]
    public sealed class WriteBlackboardData
    {
        public SceneObject? Object;
        public string Key = "";
    }

    [Saved] List<Transform?> actionTransoforms = [];
    [Saved] List<HoldObject?> holdObjects = [];
    [Saved] List<PlayableObjectBase?> playableObjects = [];
    [Saved] WriteBlackboardData[] writeBlackboardObject = [];

    /// <summary>Which of the named objects are seen before anybody has been here.</summary>
    bool[] isSeen = [];

    public Transform CachedTransform { get; private set; } = null!;

    /// <summary>The props are started.</summary>
    [field: NotSaved] public bool IsPlayable { get; private set; }

    /// <summary>Places that scripts know by number.</summary>
    public List<Transform?> ActionTransforms => actionTransoforms;

    public List<HoldObject?> HoldObjects => holdObjects;
    public List<PlayableObjectBase?> PlayableObjects => playableObjects;
    public WriteBlackboardData[] NamedObjects { get => writeBlackboardObject; set => writeBlackboardObject = value; }

    SceneObject IPlayableHolder.sceneObject => Owner;

    protected virtual void OnInit() { }

    /// <summary>Loads what the owner needs, step by step, and then calls <see cref="InitConductorAI"/>.</summary>
    public abstract IEnumerator Preload(ObjectBase owner);

    protected virtual void OnCompleteInitConductorAI() { }
    public abstract CharaBase? GetCharaBySlot(int slot);
    public virtual Transform? GetTransform(int index) => At(actionTransoforms, index).OrNull();

    public HoldObject? GetHoldObject(int index) => At(holdObjects, index).OrNull();
    public PlayableObjectBase? GetPlayableObject(int id) => At(playableObjects, id).OrNull();

    public SceneObject? GetObject(string key)
    {
        foreach (var data in writeBlackboardObject)
            if (data.Key == key)
                return data.Object;
        return null;
    }

    protected void ResetNamedObjects()
    {
        for (var i = 0; i < isSeen.Length; i++)
            writeBlackboardObject[i].Object.OrNull()?.SetActive(isSeen[i]);
    }

    static T? At<T>(List<T?> list, int index) where T : class => index >= 0 && index < list.Count ? list[index] : null;

    protected override void OnCreate()
    {
        CachedTransform = Transform;
        foreach (var prop in holdObjects)
            prop.OrNull()?.Init(isDuplicatedObject: false);
        isSeen = Array.ConvertAll(writeBlackboardObject, static data => data.Object is { ActiveSelf: true });
        CreateMovePaths();
        OnInit();
    }

    public void StartPlayable(ObjectBase owner)
    {
        foreach (var prop in playableObjects)
            prop.OrNull()?.StartPlayable(owner);
        IsPlayable = true;
    }

    public void UpdatePlayableObjects()
    {
        foreach (var prop in playableObjects)
            if (prop.IsAlive())
                prop.OnExecute();
    }

    public void EndPlayable()
    {
        foreach (var prop in playableObjects)
            prop.OrNull()?.EndPlayable();
        IsPlayable = false;
    }
}
