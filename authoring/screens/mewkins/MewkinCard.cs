using Engine.Text;
using Engine.UI;
using Multilingual;

namespace Authoring.Screens;

/// <summary>A Mewkin above, and below what it is good at, or who it is.</summary>
sealed class MewkinCard : IContent
{
    const int Abilities = 6, Steps = 5;
    const float RowHeight = 104;

    public void Declare(ContentList list) => list.Screen<UIOtherMewkinDetail>(UIOtherMewkinDetail.AssetPath, Make);

    static void Make(SceneObject top, UIOtherMewkinDetail screen)
    {
        screen.transition = MewkinLists.Arrive(top);
        screen.backGround = top.Picture("Ground", Place.Fill(-4, -4, -4, -4), null, Style.Shallow);
        screen.backGround.TouchTarget = true;
        screen.gradation = top.Picture(
            "Floor", new Place(Vector2.Zero, new Vector2(1, 0.6f), new Vector2(0.5f), default, new Vector2(8)), null, Style.Sand);
        top.Trail();
        var life = top.Box("Life", Place.Fill());
        screen.m_TransitionSlide = life.Add<UITransitionSlide>();
        screen.m_TransitionSlide.target = life.RectTransform;
        screen.m_TransitionSlide.hideOffset = 1400;
        screen.m_TransitionSlide.showDuration = 0.24f;
        screen.m_TransitionSlide.hideDuration = 0.16f;
        var stage = Stage(life, "Stage");
        screen.mewkinIcon = stage.Mewkin(
            "Mewkin",
            new Place(new Vector2(0.5f, 0), new Vector2(0.5f, 0), new Vector2(0.5f, 0), new Vector2(0, 1080), new Vector2(520, 520)));
        var shadow = screen.mewkinIcon.Owner.FindByName("Shadow")!;
        shadow.Add<UICharaShadowGradient>().shadow = shadow.Get<Image>();
        screen.detailMewkinName = ProfileCard.Name(stage, Place.At(0.5f, 0, 0, 1608, 620, 116));
        var below = screen.detailMewkinName.Owner.Add<WideWindowPlace>();
        (below.wideAnchor, below.wideRise) = (0.5f, -680);
        screen.workingImgRoot = stage.Plate(
            "Working", Place.At(0.5f, 0, 270, 1480, 250, 64), TextIdFacilityAndExpedition.IgnoreType_0.Word(),
            Style.Sea).Owner.Transform.Parent!.Owner;
        var panel = life.Panel("Panel", Place.At(0.5f, 0, 0, 32, 1000, 940));
        panel.Add<WideWindowPlace>().widePosition = -Style.Margin;
        screen.tabWindow = panel.Tabs(
            "Views",
            Place.At(0.5f, 1, 0, 100, 900, 108),
            TextIdMewkinDetailUI.MewkinDetailDataParam.Word(),
            TextIdMewkinDetailUI.MewkinDetailProfile.Word());
        screen.paramTabContent = panel.Box("Abilities", Place.Fill(44, 150, 44, 40));
        screen.paramListWindow = MakeAbilities(screen.paramTabContent);
        screen.profileTabContent = panel.Box("Profile", Place.Fill(0, 150, 0, 20));
        (screen.uiProfilePersonality, screen.uiProfileBirthDay, screen.uiProfileFavorite)
            = (ProfileCard.Line(screen.profileTabContent, 0, "cat-happy", from: 24), ProfileCard.Line(
                screen.profileTabContent, 1, "paw", from: 24), ProfileCard.Line(screen.profileTabContent, 2, "star", from: 24));
        screen.flavorText = screen.profileTabContent.Balloon("Phrase", Place.Top(366, 150, 56), "", tailAt: null);
        screen.uiParam = MakeAbility(screen.profileTabContent, "Best", Place.Top(532, RowHeight, 56));
        panel.Button("Farewell", Place.At(1, 0, -36, 32, 300, 108), Style.No, "おわかれ").Calls(screen.OnClickDelete);
        var sides = Stage(top, "Sides");
        screen.leftArrow = Arrow("Left", 0, Style.Margin, "back").Calls(screen.OnClickLeftArrow).Owner;
        screen.rightArrow = Arrow("Right", 1, -Style.Margin, "next").Calls(screen.OnClickRightArrow).Owner;
        screen.headerFooter = top.Header("");

        Button Arrow(string name, float across, float x, string icon) => sides.IconButton(name, new Place(
            new Vector2(across, 0), new Vector2(across, 0), new Vector2(across, 0.5f), new Vector2(x, 1320),
            new Vector2(124, 120)), Style.Calm, Icons.Get(icon));
    }

    /// <summary>Above the panel; in wide windows beside it.</summary>
    static SceneObject Stage(SceneObject parent, string name)
    {
        var stage = parent.Box(name, Place.At(0.5f, 0, 0, 0, 1080, 0));
        var wide = stage.Add<WideWindowPlace>();
        (wide.wideAnchor, wide.wideRise) = (0.06f, -540);
        return stage;
    }

    static UIParamListWindow MakeAbilities(SceneObject owner)
    {
        var window = owner.Add<UIParamListWindow>();
        window.listItemList =
        [
            .. Enumerable.Range(0, Abilities).Select(i => MakeAbility(owner, $"Ability{i}", Place.Top(i * (RowHeight + 12), RowHeight))),
        ];
        var sum = owner.Box("Sum", Place.Bottom(-100, 84));
        window.currentPointText = sum.Text("Points", Place.At(0, 0.5f, 60, 0, 150, 70), "", Style.Number);
        sum.Text("Of", Place.At(0, 0.5f, 214, 0, 30, 70), "/", Style.Number.Centered(), Style.Faint);
        window.maxPointText = sum.Text("Most", Place.At(0, 0.5f, 246, 0, 150, 70), "", Style.Number with { Align = TextAlign.Left });
        return window;
    }

    internal static UIParamListItem MakeAbility(SceneObject owner, string name, Place place)
    {
        var row = owner.Card(name, place).Owner;
        var item = row.Add<UIParamListItem>();
        item.ctgryBg = row.Surface("Kind", Place.At(0, 0.5f, 22, 0, 280, 68), "tag");
        item.ctgryBg.TouchTarget = false;
        item.categoryIcon = row.ThingIcon<UIThumbnailBase>("Icon", Place.At(0, 0.5f, 30, 0, 64, 64));
        item.paramNameText = row.Text("Name", Place.At(0, 0.5f, 102, 0, 190, 60), "", Style.Body with { Wrap = false }, Style.OnDark);
        item.multiIconGauge = row.IconGauge("Gauge", Place.At(0, 0.5f, 322, 0, Steps * 66, 64), Steps, 60, "star-empty", "star");
        item.currentPointText = row.Text("Points", Place.At(1, 0.5f, -116, 0, 90, 60), "", Style.Number with { Size = 36 });
        item.maxPointText = row.Text(
            "Most", Place.At(1, 0.5f, -24, 0, 84, 60), "", Style.Small with { Align = TextAlign.Right }, Style.Faint);
        item.paramUpText = row.Text("Up", Place.At(1, 1, -20, 12, 90, 44), "", Style.Small, Style.Go.Bottom);
        return item;
    }
}
