using System.Collections;
using Engine.Rendering;
using Engine.UI;

namespace Mewkin2;

/// <summary>The map of all islands: while this screen is open, the player looks at the ocean.</summary>
public sealed class UIMapViewTop : AppStackableUIBase<AppUIStackerDefaultParam>
{
    public const string AssetPath = "UI/MapView/MapViewTop";

    /// <summary>The islands once more, as signs that tell where something is ready.</summary>
    public const string UnitsPath = "UI/MapView/AreaUnits";

    const int SecondArea = 102;

    public SceneObject header = null!, back = null!;

    /// <summary>Copied for each island.</summary>
    public UIMapViewAreaObject areaObjectUI = null!;
    public RectTransform uiRoot = null!;

    /// <summary>The player's ship, made of these pictures.</summary>
    public RectTransform pin = null!;
    public Image[] pinImages = [];

    bool isShown;

    static MapViewUIManager Map => MapViewUIManager.I;

    public override IEnumerator? OnOpen(AppUIStackerDefaultParam? param)
    {
        while (CameraManager.I.Control is null || !Map.IsPrepareComplete)
            yield return null;
        Map.ChangeActiveCamera();
        isShown = true;
        Map.OnStartOpenNewArea += OnStartOpenNewArea;
        Map.Setup(new MapViewUIManager.SetupParam([.. Enumerable.Range(0, Map.AreaObjectCount).Select(_ => MakeMarker())]));
        pin.SetParent(Map.GetPinParent() ?? uiRoot, keepWorld: false);
        pin.AnchoredPosition = Vector2.Zero;
        UpdatePinImages(Map.GetPinImages());
        if (ServerDataManager.I.UserArea.GetAllByList().Count > 1 && !Map.IsNewOpenArea() && !Map.IsClearArea())
            ShowUnits();
        if (ServiceLocator<ITutorials>.Instance is not { } tutorials)
            yield break;
        if (tutorials.IsTutorial)
            HideForLesson();
        else if (FieldManager.I.IsArrivedArea(SecondArea) && !Map.IsNewOpenArea() && !Map.IsClearArea())
            tutorials.IfNeedPlayFeatureTutorial(FeatureTutorialType.AreaFrozen);
    }

    UIMapViewAreaObject MakeMarker()
    {
        var marker = areaObjectUI.Owner.Copy(uiRoot).Get<UIMapViewAreaObject>()!;
        marker.Owner.SetActive(true);
        return marker;
    }

    /// <summary>Only when nothing new is to be shown: a sign takes it for seen.</summary>
    void ShowUnits()
    {
        foreach (var unit in Assets.Load<Template>(UnitsPath).Instantiate(Transform).FindAll<MapViewUnitBase>())
            if (Map.AreaObjects.Find(area => area.AreaId == unit.AreaId) is { } island)
            {
                unit.PinRoot.Owner.SetActive(island == Map.CurrentAreaObject);
                unit.SetOnGoArea(() => Map.CameraControl.Zoom(island.Transform.Position));
            }
    }

    void HideForLesson()
    {
        header.SetActive(false);
        back.SetActive(false);
        pin.Owner.SetActive(false);
        GameUI.I.Top.ChangeVisible(TransitionAnchor.None, isSkip: true);
    }

    public override IEnumerator? OnClose()
    {
        ShowField();
        // All screens may have been taken away at once.
        if (GameUI.I.MapViewTransition is { IsMapView: true } way)
            way.EndMapView();
        return null;
    }

    /// <summary>However it goes.</summary>
    protected override void OnDestroy() => ShowField();

    void ShowField()
    {
        if (!isShown || !MapViewUIManager.IsValid)
            return;
        isShown = false;
        Map.OnStartOpenNewArea -= OnStartOpenNewArea;
        Map.ChangeActiveCamera();
    }

    /// <summary>The way back leads through clouds, and they take the screen away.</summary>
    public override void OnEscape(Action? onComplete)
    {
        onComplete?.Invoke();
        if (CommonUI.I.Shield.IsFilled)
            return;
        PlayCancelSE();
        GameUI.I.MapViewTransition.EndMapView();
    }

    public void OnClickClose() => OnEscape(null);

    void OnStartOpenNewArea() => header.SetActive(false);

    public void UpdatePinImages(Sprite[] sprites)
    {
        foreach (var (image, sprite) in pinImages.Zip(sprites))
            image.Sprite = sprite;
    }
}
