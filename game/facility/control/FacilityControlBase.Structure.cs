using System.Globalization;
using Engine.Rendering;

namespace Mewkin2;

// What the names in its model mean.
public abstract partial class FacilityControlBase
{
    const string NearRootName = "near", UpperPrefix = "upper", AxisSuffix = "axis", IndoorSuffix = "_in", LookAtSuffix = "look_at_";

    /// <summary>Before the names of walls that fade where they are in the way.</summary>
    public const string SplitWallPrefix_Front = "base_front",
        SplitWallPrefix_Left = "base_left",
        SplitWallPrefix_Back = "base_back",
        SplitWallPrefix_Right = "base_right";

    const float DoorOpenRateAtOpening = 0.2f, MaxDoorOpenRate = 0.4f;

    bool isDoneAnalytics;

    /// <summary>Where the details are that only matter from near.</summary>
    public Transform? NearRoot { get; private set; }

    /// <summary>The roof and what else is lifted off; none where the house is open anyway.</summary>
    public FacilityUpper? Upper { get; private set; }

    /// <summary>What one looks at in the house, the most important first.</summary>
    public List<Transform> LookAtList { get; } = new(4);

    /// <summary>None where no wall is ever in the way.</summary>
    public FacilitySplitWall? SplitWall { get; set; }

    /// <summary>Where those who work here go in and out; none where they stay inside.</summary>
    public FacilityIndoorLightVector? LightVector { get; private set; }

    FacilityMirror[] mirrors = [];

    public bool IsUpper => Upper is not null;

    /// <summary>A roof hides what is inside.</summary>
    public bool WhetherDisplayUpperNow => Upper is { IsUp: false };

    void AnalysisStructure()
    {
        if (isDoneAnalytics)
            return;
        isDoneAnalytics = true;
        LookAtList.Clear();
        var uppers = new List<Transform>(4);
        foreach (var child in Model.GetChildren())
        {
            if (!child.Owner.Name.Contains(NearRootName, StringComparison.Ordinal))
                continue;
            NearRoot = child;
            FindUppers(child, uppers);
            FindLookAts(child);
        }
        Upper = uppers.Count > 0 ? new FacilityUpper(this, uppers) : null;
        if (LookAtList.Count == 0)
            LookAtList.Add(CachedTransform);
        LookAtList.Sort(static (one, other) => NumberOf(one).CompareTo(NumberOf(other)));
        SplitWall = FindWalls();
        LightVector = Owner.Find<FacilityIndoorLightVector>(inactive: true);
        mirrors = [.. Owner.FindAll<FacilityMirror>(inactive: true)];
        foreach (var thing in Owner.FindAll<FacilityObject>(inactive: true))
        {
            thing.Init();
            thing.SetUpRendering();
        }
        if (IsUpper)
            HideInside();
    }

    FacilitySplitWall? FindWalls()
    {
        var renderers = Owner.FindAll<Renderer>(inactive: true)
            .Where(static renderer => renderer.Owner.Name.StartsWith("base_", StringComparison.Ordinal)).ToList();
        return renderers.Count == 0 || !CameraManager.IsValid ? null
            : new FacilitySplitWall(
                this, Side(SplitWallPrefix_Front), Side(SplitWallPrefix_Left), Side(SplitWallPrefix_Back),
                Side(SplitWallPrefix_Right));

        Renderer[] Side(string prefix)
            => [.. renderers.Where(renderer => renderer.Owner.Name.StartsWith(prefix, StringComparison.Ordinal))];
    }

    /// <summary>While the player looks in, what is between them and the room makes way.</summary>
    protected override void OnExecute()
    {
        if (IsViewTarget && CameraManager.IsValid)
            SplitWall?.Update(CachedTransform.LocalEuler.Y, CameraManager.I.Control.CachedTransform.LocalEuler.Y);
        else
            SplitWall?.EnableAll();
        LightVector?.Execute();
        foreach (var mirror in mirrors)
            mirror.SetActive(IsViewTarget && QualityManager.IsEnableMirror);
    }

    /// <summary>What lies below a roof is only drawn while one is lifted.</summary>
    void HideInside()
    {
        foreach (var child in NearRoot!.GetChildren())
            if (!child.Owner.Name.StartsWith(UpperPrefix, StringComparison.Ordinal))
                child.Owner.SetLayerRecursively(LayerDefine.Indoor);
        foreach (var renderer in Owner.FindAll<Renderer>(inactive: true))
            if (renderer.Owner.Name.EndsWith(IndoorSuffix, StringComparison.Ordinal))
                renderer.Owner.Layer = LayerDefine.Indoor;
    }

    static void FindUppers(Transform parent, List<Transform> into)
    {
        foreach (var child in parent.GetChildren())
            if (child.Owner.Name.StartsWith(UpperPrefix, StringComparison.Ordinal)
                && !child.Owner.Name.EndsWith(AxisSuffix, StringComparison.Ordinal))
                into.Add(child);
            else
                FindUppers(child, into);
    }

    void FindLookAts(Transform parent)
    {
        foreach (var child in parent.GetChildren())
        {
            if (child.Owner.Name.StartsWith(LookAtSuffix, StringComparison.Ordinal))
                LookAtList.Add(child);
            FindLookAts(child);
        }
    }

    static int NumberOf(Transform lookAt)
        => lookAt.Owner.Name.StartsWith(LookAtSuffix, StringComparison.Ordinal)
            && int.TryParse(lookAt.Owner.Name.AsSpan(LookAtSuffix.Length), CultureInfo.InvariantCulture, out var number)
            ? number
            : 0;

    /// <summary>After its model changed.</summary>
    public void ReAnalysis()
    {
        if (!isDoneAnalytics)
            return;
        isDoneAnalytics = false;
        Init();
        AnalysisStructure();
        SetUpPhysics();
        SetUpRendering();
    }

    /// <summary>Without its roof the house is open.</summary>
    public override void OnUpdateOpenRate()
        => OpenRate = Upper is { IsUp: true }
            ? 1f
            : Math.Min(1f, defaultOpenRate + Math.Min((m_doorControl?.NumOpenOutsideDoor ?? 0) * DoorOpenRateAtOpening, MaxDoorOpenRate));
}
