using Engine.UI;

namespace Game.Tests.Hud;

/// <summary>The island's canvas with nothing but markers on it.</summary>
static class MarkerCanvas
{
    public static WorldSpaceUIManager Open(params (WorldSpaceUIType Kind, WorldSpaceUIBase Draft)[] kinds)
    {
        var game = SceneObject.DraftRect("game").Add<GameUI>();
        game.m_Stacker = SceneObject.Rect("stacker", game.Transform).Add<GameUIStacker>();
        var markers = game.m_WorldSpaceUI = SceneObject.Rect("markers", game.Transform).Add<WorldSpaceUIManager>();
        markers.canvasGroup = markers.Owner.Add<CanvasGroup>();
        markers.dragController = markers.Owner.Add<DragController>();
        (markers.rentRootTrans, markers.poolRootTrans) =
            (SceneObject.Rect("open", markers.Transform).RectTransform, SceneObject.Rect("pool", markers.Transform).RectTransform);
        markers.templates = [.. kinds.Select(
            static kind => new WorldSpaceUIManager.MarkerData { Type = kind.Kind, Template = Template.From(kind.Draft.Owner) })];
        Template.From(game.Owner).Instantiate();
        return GameUI.I.WorldSpaceUI;
    }
}
