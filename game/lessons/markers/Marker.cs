using Engine.UI;

namespace Mewkin2;

/// <summary>Makes what it lies on known to lessons by a name. Of several with the same name the newest counts.</summary>
public class Marker : Component
{
    /// <summary>Screens that were there before the island wait for it.</summary>
    static readonly List<Marker> early = [];

    public MarkerName key;

    static Marker() => World.Ended += early.Clear;

    public MarkerName Key => key;

    /// <summary>Once before it becomes known.</summary>
    protected virtual void Initialize() { }

    protected override void OnStart() => Register();

    protected override void OnDestroy() => Unregister();

    protected void Register()
    {
        if (key == MarkerName.Undefined)
            return;
        if (!TutorialManager.IsValid)
        {
            early.Add(this);
            return;
        }
        Initialize();
        TutorialManager.I.AddMarker(this);
    }

    protected void Unregister()
    {
        early.Remove(this);
        TutorialManager.GetInstance()?.RemoveMarker(this);
    }

    internal static void RegisterEarly()
    {
        Marker[] waiting = [.. early];
        early.Clear();
        foreach (var marker in waiting)
            marker.Register();
    }
}

/// <inheritdoc cref="Marker"/>
public class RectTransformMarker : Marker, IUIHighlight
{
    public RectTransform? RectTransform => Transform as RectTransform;
    public void StartHighlight() => Utility.StartUIHighlight(Owner);
    public void EndHighlight() => Utility.EndGlobalUIFade();
}

/// <summary>On a field object.</summary>
public sealed class ObjectBaseMarker : Marker
{
    public ObjectBase? objectBase;

    protected override void Initialize() => objectBase ??= Get<ObjectBase>();
}
