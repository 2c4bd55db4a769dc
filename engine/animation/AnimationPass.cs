namespace Engine.Animation;

/// <summary>Somebody who moves things at the animations' place in the frame.</summary>
interface IAnimationStep
{
    void Step();
}

enum AnimationRank { Timelines, Graphs, Players }

/// <summary>The animations' place in the frame: first timelines, then mixing graphs, then the players that show them.</summary>
sealed class AnimationPass
{
    readonly List<IAnimationStep?>[] ranks = [new(64), new(256), new(1024)];

    public int RestingLayers { get; set; }

    /// <summary>Those of them that no camera shows in this frame.</summary>
    public int UnseenLayers { get; private set; }

    public void Add(IAnimationStep step, AnimationRank rank) => ranks[(int)rank].Add(step);

    public void Remove(IAnimationStep step, AnimationRank rank)
    {
        if (ranks[(int)rank].IndexOf(step) is >= 0 and var at)
            ranks[(int)rank][at] = null;
    }

    public void Run()
    {
        UnseenLayers = RestingLayers;
        foreach (var camera in Rendering.RenderWorld.Current.Cameras)
            UnseenLayers &= ~camera.LayerMask;
        foreach (var steps in ranks)
        {
            var count = steps.Count;
            for (var i = 0; i < count; i++)
            {
                Soon.Needed(steps[Math.Min(i + 2, count - 1)]);
                Run(steps[i]);
            }
            steps.RemoveAll(static step => step is null);
        }
    }

    static void Run(IAnimationStep? step)
    {
        try
        {
            step?.Step();
        }
        catch (Exception error) when (step is Component component)
        {
            Faults.Report(error, component, "the animation");
        }
        catch (Exception error)
        {
            Faults.Report($"an animation failed: {error}");
        }
    }
}
