using System.Collections;

namespace Mewkin2;

/// <summary>
/// Music that somebody brings along. It ends when they say so, or with them, whichever way they leave. A piece that comes
/// too late isn't heard.
/// </summary>
public sealed class Interlude : IDisposable
{
    readonly AudioBGMController music;
    AudioHandler? piece;
    CancellationTokenRegistration end;
    bool isOver;

    internal Interlude(AudioBGMController music) => this.music = music;

    public Interlude EndWith(Component owner)
    {
        end = owner.DestroyToken.Register(Dispose);
        return this;
    }

    internal IEnumerator Play(int id, AudioBGMController.Option? option)
    {
        yield return music.LoadWait(id);
        if (!isOver)
            yield return music.Put(id, null, option, begun => piece = begun);
    }

    /// <param name="forceTime">Where the piece below goes on, in seconds; below 0 where it was left.</param>
    public void End(float forceTime)
    {
        isOver = true;
        end.Unregister();
        if (piece is not null && music.IsAlive())
            music.TakeAway(piece, forceTime);
        piece = null;
    }

    public void Dispose() => End(-1f);
}
