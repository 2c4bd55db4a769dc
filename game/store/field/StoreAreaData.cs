using Engine.Physics;
using Engine.Rendering;

namespace Mewkin2;

/// <summary>Where things are in and around the store.</summary>
public sealed class StoreAreaData : Component
{
    /// <summary>Places that have a number of their own.</summary>
    public enum PosType
    {
        UIMainPos = 0,
        UIStartPos = 200,
    }

    const int EntryPathId = 100, ExitPathId = 0;

    public Transform cameraPosition = null!;

    /// <summary>At the counter.</summary>
    public Transform mainPos = null!;
    public Transform[] linePos = [];

    /// <summary>Where customers come into view.</summary>
    public Transform fromListStartPos = null!;

    /// <summary>Its points are the places of the line on the field; the last one is where customers come from.</summary>
    public MovePathParam? entryPathRoot;
    public MovePathParam? exitPathRoot;

    /// <summary>Ways past each other inside, one a child.</summary>
    public Transform? replacePathRoot;

    /// <summary>What is there only while the player looks in, and what isn't there then.</summary>
    public SceneObject? uiField;
    public Renderer[] hiddenFields = [];

    /// <summary>Nothing stands there while the player looks in.</summary>
    public Collider? hideObjectNearLineArea;

    MovePath?[] replacePaths = [];
    readonly List<ObjectBase> nearLineHideObjects = [];

    public Transform CameraPosotion => cameraPosition;
    public Transform[] LinePos => linePos;

    /// <summary>Where other Mewkins don't go while the player looks in.</summary>
    public BoxCollider? BlockArea { get; private set; }
    public MovePath? EntryMovePath { get; private set; }
    public MovePath? ExitMovePath { get; private set; }

    protected override void OnCreate()
    {
        BlockArea = Get<BoxCollider>();
        BlockArea?.Enabled = false;
        uiField.SetActiveCheck(false);
        EntryMovePath = entryPathRoot is { } entry && entry.root.IsAlive() ? new MovePath(entry) : null;
        ExitMovePath = exitPathRoot is { } exit && exit.root.IsAlive() ? new MovePath(exit) : null;
        replacePaths = [.. (replacePathRoot?.Children ?? []).Select(static root => new MovePath(root, MovePath.LoopType.PingPong))];
        hideObjectNearLineArea?.Owner.SetActive(false);
    }

    public Transform? GetTransform(int index) => index switch
    {
        (int)PosType.UIStartPos => fromListStartPos,
        (int)PosType.UIMainPos => mainPos,
        > 0 when linePos.Length > 0 => linePos[Math.Min(index, linePos.Length) - 1],
        _ => null,
    };

    public Transform? GetFieldLinePos(int index) => EntryMovePath?.Points.ElementAtOrDefault(index)?.Locator;
    public MovePath? GetMovePath(int index)
        => index switch { EntryPathId => EntryMovePath, ExitPathId => ExitMovePath, _ => replacePaths.ElementAtOrDefault(index - 1) };

    public void OnOpenStoreUI() => ShowFor(isUI: true);
    public void OnCloseStoreUI() => ShowFor(isUI: false);

    void ShowFor(bool isUI)
    {
        uiField.SetActiveCheck(isUI);
        foreach (var renderer in hiddenFields)
            renderer.SetEnableCheck(!isUI);
        ChangeVisibleObjectNearLine(!isUI);
    }

    /// <summary>Whatever was hidden comes back, wherever it has been moved since.</summary>
    public void ChangeVisibleObjectNearLine(bool isVisible)
    {
        if (!isVisible)
            nearLineHideObjects.Clear();
        if (hideObjectNearLineArea is { } zone && FieldManager.Here is { } field)
        {
            zone.Owner.SetActive(true);
            ObjectBase?[] all =
            [
                .. field.GetFacilityAll(), .. field.GetDecoAll(), .. field.GetWastelands().OfType<ObjectBase>(),
                DecoManager.GetInstance()?.BBS,
            ];
            nearLineHideObjects.AddRange(all.OfType<ObjectBase>().Where(
                placed => !nearLineHideObjects.Contains(placed) && zone.Bounds.Contains(placed.CachedTransform.Position)).ToArray());
            zone.Owner.SetActive(false);
        }
        foreach (var placed in nearLineHideObjects)
            if (!placed.IsAlive())
                continue;
            else if (isVisible)
                placed.Show(isImmediate: true);
            else
                placed.Hide(isImmediate: true);
    }
}
