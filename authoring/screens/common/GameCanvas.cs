/*
 * Builds the island's main canvas and the templates of its small overlays: hint, item info, area
 * item info and arrow. Make creates the layers from back to front and hands them to GameUI, with
 * much of their content coming from other builders. FrontUIManager gets the overlay templates in a
 * list keyed by FrontUIType, and two roots, one for overlays in use and one for pooled ones. The
 * overlays share a layout: their root is a point without size, and what they show stands above it.
 */
using Engine.Text;
using Engine.UI;
using UI.TweenAnimation;

namespace Authoring.Screens;

/// <summary>The island's canvas: its screens, and the small overlays above them.</summary>
sealed class GameCanvas : IContent
{
    public const string Path = "UI/GameUI";
    const string Hint = "UI/Front/HintWindow",
        Arrow = "UI/Front/ArrowIcon",
        Info = "UI/Front/ItemInfo",
        AreaInfo = "UI/Front/AreaDetailItemInfo";

    /// <summary>
    /// Make looks up the overlay templates by these same path constants, so a changed path reaches
    /// both the declaration and the lookup.
    /// </summary>
    public void Declare(ContentList list)
    {
        list.BuiltIn(Path, () => Template.From(Make()));
        list.BuiltIn(Hint, () => Template.From(MakeHint()));
        list.BuiltIn(Info, () => Template.From(MakeInfo()));
        list.BuiltIn(AreaInfo, () => Template.From(MakeAreaInfo()));
        list.BuiltIn(Arrow, () => Template.From(MakeArrow()));
    }

    public static SceneObject Make()
    {
        var top = Kit.New("GameUI");
        top.Canvas(10);
        top.Add<CanvasAdjuster>();
        var game = top.Add<GameUI>();
        game.rootCanvasGroup = top.Add<CanvasGroup>();
        game.mapViewTransition = top.Add<MapViewTransition>();

        // From back to front. The main screen's own parts may climb above the screens.
        game.fullScreenBG = CommonCanvas.Background(top);
        game.m_WorldUIEffectRoot = Layer("WorldEffects");
        game.m_WorldSpaceUI = MarkerLayer.Make(top.Box("Markers", Place.Fill()));
        game.editButtons = EditRing.Make(Layer("Editing").Owner);
        game.TopRoot = Layer("Top");
        // The order of assignments matters too: m_Top, m_Stacker and m_FrontUI are set before Top,
        // Stacker and FrontUI are read below.
        game.m_Top = HudScreen.Make(game.TopRoot.Owner);
        game.m_ScreenPull = EdgePull.Make(Layer("Pull").Owner);
        game.m_ItemCollectingRoot = Layer("Collecting");
        game.Top.itemInventory = HudFlights.Make(game.m_ItemCollectingRoot.Owner);
        game.m_Stacker = Layer("Stacker").Owner.Add<GameUIStacker>();
        game.Stacker.fader = CommonCanvas.Dim(game.Stacker.Owner);
        game.Stacker.topUI = game.TopRoot;
        // A second layer for collected items, above the Stacker, while "Collecting" lies below it.
        // So they can pass under the screens or over them.
        game.m_ItemCollectingRootFrontLayer = Layer("CollectingFront");
        game.FacilityDecoStockDirection = EditRing.MakeFlights(Layer("PutAway").Owner);
        game.m_PopupController = Popups.Make(Layer("News").Owner);
        var front = top.Box("Front", Place.Fill());
        game.m_FrontUI = front.Add<FrontUIManager>();
        game.FrontUI.screenMargin = new Vector2(24);
        game.FrontUI.rentRootTrans = front.Box("Open", Place.Fill()).RectTransform;
        var pool = front.Box("Pool", Place.Fill());
        game.FrontUI.poolRootTrans = pool.RectTransform;
        // Whatever hangs under an inactive object is inactive too, so pooled overlays neither show
        // nor run until they are moved out.
        pool.SetActive(false);
        // Ties each type to its template. A new overlay needs an entry here besides its
        // declaration.
        game.FrontUI.uiDatas =
        [
            new() { Type = FrontUIType.ItemCollecting, Template = ContentBuild.Get<Template>(CollectingPanel.Path) },
            new() { Type = FrontUIType.ItemInfo, Template = ContentBuild.Get<Template>(Info) },
            new() { Type = FrontUIType.AreaDetaiItemInfo, Template = ContentBuild.Get<Template>(AreaInfo) },
            new() { Type = FrontUIType.HintWindow, Template = ContentBuild.Get<Template>(Hint) },
            new() { Type = FrontUIType.ArrowIcon, Template = ContentBuild.Get<Template>(Arrow) },
        ];
        return top;

        // Adds the box as the last child of top, so the order of the calls is the order of
        // drawing.
        RectTransform Layer(string name) => top.Box(name, Place.Fill()).RectTransform;
    }

    static SceneObject MakeHint()
    {
        var top = Kit.New("HintWindow", Place.Center(0, 0, 0, 0));
        var hint = top.Add<UIHintWindow>();
        hint.transition = top.Add<SimpleTweenSequencePlayer>();
        (hint.transition.list, hint.transition.isPlayOnEnable) = ([Moves.Hint(3.2f, "balloon")], false);
        var life = top.Box("Life", Place.Center(0, 0, 0, 0));
        life.Tag("balloon");
        // It grows upwards, away from its tail.
        hint.bg = life.Surface("Balloon", Place.At(0.5f, 0, 0, 23, 480, 132), "balloon");
        hint.bg.TouchTarget = false;
        // The row's padding and the fitter size the balloon by its text, so 480 by 132 is just a
        // start. A text of 300 by 52 gives 300 + 2 * 60 = 420 by 52 + 2 * 40 = 132.
        var row = hint.bg.Owner.Add<HorizontalLayout>();
        (row.Padding, row.ControlWidth, row.ControlHeight) = (new Vector4(60, 40, 60, 40), true, true);
        var fit = hint.bg.Owner.Add<SizeFitter>();
        (fit.Horizontal, fit.Vertical) = (FitMode.Preferred, FitMode.Preferred);
        Tail(life);
        hint.text = hint.bg.Owner.Text("Text", Place.Fill(), "", Style.Body.Centered() with { Overflow = TextOverflow.Show });
        return top;
    }

    static SceneObject MakeInfo()
    {
        var top = Kit.New("ItemInfo", Place.Center(0, 0, 0, 0));
        var info = top.Add<UIItemInfo>();
        (info.textMargin, info.minWidth) = (44, 260);
        var life = top.Box("Life", Place.Center(0, 0, 0, 0));
        info.transition = life.PopTransition();
        info.normal = MakeForm(life, "Normal", hasValue: false);
        info.amount = MakeForm(life, "Amount", hasValue: true);
        info.time = MakeForm(life, "Time", hasValue: true);
        Tail(life);
        return top;
    }

    static SceneObject MakeAreaInfo()
    {
        var top = Kit.New("AreaDetailItemInfo", Place.Center(0, 0, 0, 0));
        var info = top.Add<UIAreaDetailItemInfo>();
        info.textMargin = 44;
        info.minWidth = 260;
        info.minHeight = 124;
        info.maxHeight = 296;
        var life = top.Box("Life", Place.Center(0, 0, 0, 0));
        info.transition = life.PopTransition();
        info.normalBg = life.Surface("Balloon", Place.Center(0, 18, 260, 124), "balloon");
        (info.normalBg.TouchTarget, info.normalBg.Rect.Pivot) = (false, new Vector2(0.5f, 0));
        info.normalNameText = info.normalBg.Owner.Text(
            "Name", Place.Bottom(18, 88, 44), "", Style.Body.Centered() with { Wrap = false, Overflow = TextOverflow.Show });
        // Hangs from the upper edge while the name stands at the lower one. In a balloon 296 high
        // it reaches from 264 down to 104, about where the name's box ends.
        info.thumbnail = info.normalBg.Owner.Picture("Thumbnail", Place.At(0.5f, 1, 0, -32, 160, 160), null);
        Tail(life);
        return top;
    }

    /// <summary>
    /// Reaches from 14 below the root's point to 42 above it. The balloons start at 18 or 23, so
    /// the tail overlaps their lower edge; it is made after them to be drawn on top.
    /// </summary>
    static void Tail(SceneObject balloon) => balloon.Picture("Tail", Place.Center(0, 14, 72, 56), Skins.Get("balloon-tail"));

    /// <summary>
    /// Makes one balloon with its lower edge at 80 - 62 = 18. With a value, name and value share
    /// the same box, and without one the name is centred and valueText stays null.
    /// </summary>
    static UIItemInfo.Form MakeForm(SceneObject parent, string name, bool hasValue)
    {
        var root = parent.Box(name, Place.Center(0, 80, 0, 0));
        var balloon = root.Surface("Balloon", Place.Center(0, 0, 260, 124), "balloon");
        balloon.TouchTarget = false;
        var text = balloon.Owner.Text("Name", Place.Fill(44, 0, 44, 4), "", hasValue ? Style.Body : Style.Body.Centered());
        text.Style = text.Style with { Wrap = false, Overflow = TextOverflow.Show };
        var value = hasValue ? balloon.Owner.Text("Value", Place.Fill(44, 0, 44, 4), "", Style.Number, Style.Mark) : null;
        return new UIItemInfo.Form { root = root, bg = balloon, nameText = text, valueText = value };
    }

    static SceneObject MakeArrow()
    {
        var top = Kit.New("ArrowIcon", Place.Center(0, 0, 0, 0));
        var arrow = top.Add<UIArrowIcon>();
        arrow.arrowRoot = top.Box("Root", Place.Center(0, 0, 0, 0)).RectTransform;
        var picture = arrow.arrowRoot.Owner.Picture("Arrow", Place.Center(0, 90, 140, 160), Skins.Get("pointer"));
        // The bobbing runs on the picture and not on arrowRoot, so it doesn't disturb a position
        // or turn given to the root. At rest the picture's lower edge is 90 - 80 = 10 above the
        // root's point.
        picture.Owner.Add<SimpleTweenSequencePlayer>().list = [Moves.Bob(30, 0.7f)];
        return top;
    }
}
