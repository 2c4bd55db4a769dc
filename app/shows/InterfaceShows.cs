using Engine;
using Engine.UI;
using Mewkin2;

namespace App.Shows;

/// <summary>The common interface with sample data: what opens above the island.</summary>
static class InterfaceShows
{
    /// <summary>The two canvases of the game on a plain sky.</summary>
    static void OpenCanvases()
    {
        BuiltContent.Mount();
        var ground = SceneObject.Rect("Ground").Add<Canvas>();
        ground.Order = -10;
        var sky = SceneObject.Rect("Sky", ground.Transform).Add<Image>();
        sky.Rect.Stretch();
        sky.Color = Color.Hex("#BFE8F5");
        Assets.Load<Template>("Common/UI/CommonUI").Instantiate();
        Assets.Load<Template>("UI/GameUI").Instantiate();
    }

    [Show("dialog")]
    static void Dialog()
    {
        OpenCanvases();
        var param = UIDialog.Param.Create(UIDialog.Type.YesNo, "おやすみの じかん", "きょうは もう おうちに かえる？\nあしたも いいてんき だニャ。", "かえる", "まだ あそぶ");
        param.enableFader = true;
        CommonUI.I.Stacker.Open<UIDialog>(UIDialog.AssetPath, param);
    }
}
