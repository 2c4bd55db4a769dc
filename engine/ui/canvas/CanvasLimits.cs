using System.Numerics;

namespace Engine.UI;

/// <summary>The groups and clips of a canvas as two trees of numbers; 0 is no limit.</summary>
sealed class CanvasLimits
{
    static readonly Rect Everywhere = new(-1e9f, -1e9f, 2e9f, 2e9f);

    record struct GroupState(CanvasGroup? Group, int Parent, float Alpha, bool Blocks);

    record struct ClipState(IClip? Clip, int Parent, Rect Area);

    readonly List<GroupState> groups = [];
    readonly List<ClipState> clips = [];
    readonly List<Transform> above = [];

    /// <summary>Starts over with what nested canvases inherit from the objects above them.</summary>
    public (int Group, int Clip) Begin(Canvas canvas)
    {
        groups.Clear();
        clips.Clear();
        groups.Add(new GroupState(null, 0, 1, true));
        clips.Add(new ClipState(null, 0, Everywhere));
        above.Clear();
        for (var t = canvas.Transform.Parent; t is not null; t = t.Parent)
            above.Add(t);
        var (group, clip) = (0, 0);
        for (var i = above.Count - 1; i >= 0; i--)
            (group, clip) = AddFrom(above[i], group, clip);
        return (group, clip);
    }

    /// <summary>Adds the limits that stand on one object, and tells what holds for everything below it.</summary>
    public (int Group, int Clip) AddFrom(Transform at, int group, int clip)
    {
        var components = at.Owner.Components;
        for (var i = 1; i < components.Count; i++)
        {
            if (!components[i].ActiveAndEnabled)
                continue;
            if (components[i] is CanvasGroup fade)
                group = Add(fade, group);
            else if (components[i] is IClip { HoldsBelow: true } limit)
                clip = Add(limit, clip);
        }
        return (group, clip);
    }

    int Add(CanvasGroup group, int parent)
    {
        groups.Add(new GroupState(group, parent, -1, true));
        return groups.Count - 1;
    }

    int Add(IClip clip, int parent)
    {
        clips.Add(new ClipState(clip, parent, default));
        return clips.Count - 1;
    }

    /// <summary>Holes that masks elsewhere cut into this one graphic.</summary>
    public int AddHoles(Graphic graphic, int clip)
    {
        foreach (var mask in UiWorld.Current.Masks)
            if (mask.CutsOnly == graphic)
                clip = Add(mask, clip);
        return clip;
    }

    /// <summary>Whether anything has changed since <see cref="Settle"/>.</summary>
    public bool Changed { get; private set; }

    public void Settle() => Changed = false;

    /// <summary>Reads the components again.</summary>
    public void Update()
    {
        for (var i = 0; i < groups.Count; i++)
        {
            var state = groups[i];
            var (alpha, blocks) = (1f, true);
            if (state.Group is { } group)
            {
                var parent = group.IgnoreParents ? groups[0] : groups[state.Parent];
                (alpha, blocks) = (parent.Alpha * group.Alpha, parent.Blocks && group.BlocksTouches);
            }
            Changed |= alpha != state.Alpha;
            groups[i] = state with { Alpha = alpha, Blocks = blocks };
        }
        for (var i = 1; i < clips.Count; i++)
        {
            var area = clips[clips[i].Parent].Area.Intersect(clips[i].Clip!.Area);
            if (area == clips[i].Area)
                continue;
            clips[i] = clips[i] with { Area = area };
            Changed = true;
        }
    }

    public float Alpha(int group) => groups[group].Alpha;
    public bool Blocks(int group) => groups[group].Blocks;
    public Rect Area(int clip) => clips[clip].Area;

    public bool LetsThrough(int clip, Vector2 world)
    {
        for (; clip != 0; clip = clips[clip].Parent)
            if (!clips[clip].Clip!.LetsThrough(world))
                return false;
        return true;
    }

    /// <summary>The masks and soft edges that hold at a place, innermost first.</summary>
    public void GetClips(int clip, List<IClip> into)
    {
        into.Clear();
        for (; clip != 0; clip = clips[clip].Parent)
            into.Add(clips[clip].Clip!);
    }
}
