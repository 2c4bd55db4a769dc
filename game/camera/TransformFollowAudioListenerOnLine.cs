using System.Collections;

namespace Mewkin2;

/// <summary>A sound that comes from all along a line, such as a shore: it keeps to the point nearest to the player's ears.</summary>
public sealed class TransformFollowAudioListenerOnLine : TransformFollowOnLine
{
    protected override void OnStart() => StartRoutine(FindEars());

    IEnumerator FindEars()
    {
        while (true)
        {
            if (CameraManager.GetInstance().OrNull()?.AudioListenerFollowLookAt.OrNull() is { } ears)
                Target = ears.Transform;
            if (Target.IsAlive())
                yield break;
            yield return null;
        }
    }
}
