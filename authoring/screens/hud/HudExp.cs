using Engine.UI;
using UI.TweenAnimation;

namespace Authoring.Screens;

/// <summary>The player's level with the way to the next one.</summary>
static class HudExp
{
    public static UIHomeExp Make(SceneObject margin)
    {
        var part = margin.Part<UIHomeExp>("Exp", Place.At(0, 1, 36, -36, 500, 148), Axis.Y, 400);
        var box = part.Owner.Box("Level", Place.Fill());
        var exp = part.uiExpController = box.Add<UIExpController>();
        exp.expGauge = box.Gauge("Gauge", Place.At(0, 0.5f, 108, 8, 330, 48), 0);
        exp.expIcon = exp.expGauge.Owner.Transform.Parent!.Owner.Picture(
            "Icon", Place.At(1, 0.5f, 24, 2, 68, 68), Icons.Get("exp")).Owner.Add<UIExpIcon>();
        exp.expTextRoot = box.Box("Rest", Place.At(0, 0, 148, 0, 420, 40));
        exp.expText = exp.expTextRoot.Text(
            "Text", Place.Fill(), "",
            (Style.Small with { Size = 28, Weight = Engine.Text.FontWeight.ExtraBold, Wrap = false }).Outlined(Color.White));
        // At the highest level a full gauge lies over the real one, which has nothing more to count.
        exp.gaugeLvMax = exp.expGauge.Owner.Transform.Parent!.Owner.Gauge("Max", Place.Fill(), 1).Owner.Transform.Parent!.Owner;
        exp.gaugeLvMax.Plate("Plate", Place.Center(0, 0, 130, 44), "MAX", Style.Mark);
        exp.expIcon.Transform.SetAsLastSibling();
        // Whoever wonders why it doesn't go on asks there.
        var why = exp.gaugeLvMax.Box("Why", Place.Center(0, 0, 330, 120));
        why.Add<TouchArea>();
        why.Add<Button>().Calls(exp.ShowLevelCapDialog);
        exp.gaugeLvMax.SetActive(false);
        exp.levelText = box.LevelDisc("Disc", Place.At(0, 0.5f, 0, 0, 144, 144), "1");
        exp.levelTrans = exp.levelText.Owner.Transform.Parent!.Owner.RectTransform;
        // Whoever touches the level doesn't mean the house behind it.
        exp.levelTrans.Owner.Get<Image>()!.TouchTarget = true;
        exp.expAnimTranses = [exp.levelTrans, exp.expIcon.Owner.RectTransform];
        return part;
    }
}
