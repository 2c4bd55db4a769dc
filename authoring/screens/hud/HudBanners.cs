using Engine.UI;
using UI.TweenAnimation;

namespace Authoring.Screens;

/// <summary>A window behind which three banners pass by.</summary>
static class HudBanners
{
    public static UIGameTopMenuBanner Make(SceneObject parent, Place place, bool hasArrows)
    {
        var box = parent.Box("Banners", place).Marked(hasArrows ? MarkerName.MainUI_Banner_Menu : MarkerName.MainUI_Banner);
        var banner = box.Add<UIGameTopMenuBanner>();
        var side = hasArrows ? 72 : 0;
        var view = box.Surface("Frame", Place.Fill(side, 0, side, 0), "card").Owner.Box("View", Place.Fill(12, 12, 12, 12));
        view.Add<RectClip>();
        // Until the pictures are there.
        view.Picture("Waiting", Place.Center(0, 0, 72, 72), Icons.Get("paw"), Style.PaperEdge);
        var row = view.Box("Row", Place.Fill());
        row.Tag("row");
        banner.bannerImageRoot = row.RectTransform;
        banner.bannerImages = [Slot(-1), Slot(0), Slot(1)];
        banner.bannerPlayer = box.Add<SimpleTweenSequencePlayer>();
        (banner.bannerPlayer.list, banner.bannerPlayer.isPlayOnEnable) = ([Slide(-1), Slide(1)], false);
        banner.leftArrowBtn = Arrow("back", 0).Calls(banner.OnClickLeft);
        banner.rightArrowBtn = Arrow("next", 1).Calls(banner.OnClickRight);
        if (hasArrows)
        {
            banner.indicator = box.PageIndicator("Dots", Place.Bottom(-52, 44));
            // The banners turn by themselves; the dots only tell which one it is.
            banner.indicator.Owner.Add<CanvasGroup>().BlocksTouches = false;
        }
        return banner;

        UIGameTopMenuBannerImage Slot(int at)
        {
            var slot = row.Box($"Slot{at}", new Place(new Vector2(at, 0), new Vector2(at + 1, 1), new Vector2(0.5f), default, default));
            var image = slot.Add<UIGameTopMenuBannerImage>();
            image.image = slot.Picture("Image", Place.Fill(), null);
            // It is seen once its picture is there.
            (image.image.KeepAspect, image.image.TouchTarget, image.image.Enabled) = (true, true, false);
            image.image.Owner.Add<Button>().Heard().Calls(image.OnClick);
            // A small one needs its whole picture; in a large one, faces are above.
            image.Types = !hasArrows
                ? []
                : [.. new (string Name, Color Color)[]
                {
                    ("くじ", Style.Ruby), ("おまつり", Style.Sea), ("おしらせ", Style.Leaf), ("キャンペーン", Style.Go.Top),
                }
                    .Select(type => slot.Plate(
                        type.Name, Place.At(0, 0, 6, 6, 150, 40), type.Name, type.Color).Owner.Transform.Parent!.Owner)];
            foreach (var type in image.Types)
                type.SetActive(false);
            return image;
        }

        // The row is as wide as the window.
        TweenDataSequence Slide(int way)
            => Moves.Of(way < 0
                ? "next"
                : "previous", new TweenDataMove
                {
                    TargetTag = "row",
                    TargetAxis = Axis.X,
                    Curve = Moves.Through((0, 0), (0.3f, way * (place.Size.X - 2 * side - 24))),
                });

        Button Arrow(string icon, int at)
        {
            var arrow = box.IconButton(icon, Place.At(at, 0.5f, 0, 0, 64, 60), Style.Calm, Icons.Get(icon));
            arrow.Owner.SetActive(hasArrows);
            return arrow;
        }
    }
}
