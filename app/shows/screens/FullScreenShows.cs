/*
 * Shows the full-screen frame with a plain sample screen, Counter, that asks for different titles,
 * walls, balloons and footers depending on its page. Build makes the frame and Open puts a Counter
 * on the frame's stacker, with a template that MakePage builds in code. When it opens, Counter
 * stores its page and then dispatches three events with itself as the content. The footer's button
 * on page 0 leads through Next to page 1, and the tour taps that button and the way back in turn.
 */
using System.Numerics;
using Engine.Input;
using Engine.UI;
using Vorneth;

namespace App.Shows;

/// <summary>The frame of features that fill the whole display, with screens that want different things of it.</summary>
static class FullScreenShows
{
    [Show("full-screen")]
    static void Build() => Build(page: 0);

    /// <summary>With what belongs to a long list at the bottom.</summary>
    [Show("full-screen-list")]
    static void BuildList() => Build(page: 1);

    /// <summary>
    /// The task of Open is dropped, so this returns before the screen is necessarily there.
    /// </summary>
    static void Build(int page)
    {
        PictureShows.OpenWithCharacters();
        var frame = Assets.Load<Template>("Game/Scene/StoreUI").Instantiate().Get<FullScreenUI>()!;
        Open(frame, page).Forget();
    }

    /// <summary>A finger goes on and back again.</summary>
    [Show("full-screen-tour")]
    static void Tour()
    {
        Build();
        GameUI.I.StartRoutine(GoRound());
    }

    /// <summary>
    /// Never ends by itself. Each round taps the footer's button, which opens page 1, and then the
    /// header's back button, which leads to page 0 again; the pause comes before each tap.
    /// </summary>
    static System.Collections.IEnumerator GoRound()
    {
        while (true)
            foreach (var button in new[] { "FullScreenFooterContentButtonNormal/Button", "Header/Back" })
            {
                yield return new WaitSeconds(1.2f);
                yield return new Hand().Tap(button);
            }
    }

    static async Task Open(FullScreenUI frame, int page)
    {
        var screen = await frame.Stacker.Open<Counter>("counter", new Counter.Param
        {
            Page = page,
            loadFunction = _ => Future.From(MakePage(page)),
        });
        // Set only when the screen has opened. A click before that finds Next null and does
        // nothing.
        screen.Next = () => Open(frame, page + 1).Forget();
    }

    static Template MakePage(int page)
    {
        var top = SceneObject.DraftRect("Counter");
        top.RectTransform.Stretch();
        top.Add<Counter>();
        // Each page makes the panel 60 lower. On a wide display page 0 has a height of 520 and
        // page 1 has 460; otherwise they are 900 and 840, and the panel isn't shifted.
        var panel = Page.Box<Image>(
            "Panel", top.Transform, new Vector2(0.5f), new Vector2(0, Display.IsWide ? 200 : 0),
            new Vector2(960, (Display.IsWide ? 520 : 900) - page * 60));
        Page.Dress(panel, Page.Skin("panel"));
        Page.Box<Image>(
            "Bread", panel.Transform, new Vector2(0.5f), default,
            new Vector2(400)).Sprite = Page.Icon(page == 0 ? "shop" : "bag");
        return Template.From(top);
    }

    public sealed class Counter : AppStackableUIBase<Counter.Param>, IFullScreenUI, IFullScreenUIFooter, IFullScreenUILeft
    {
        public sealed class Param : AppUIStackerDefaultParam
        {
            public int Page;
        }

        /// <summary>
        /// Stays 0 until OnOpen has run, so the properties below describe the first page if they
        /// are read earlier.
        /// </summary>
        int page;
        public Action? Next;

        public string Title => page == 0 ? "おみせの カウンター" : "おきゃくさまの ちゅうもん";
        public FullScreenUILeft.WallType WallType => page == 0 ? FullScreenUILeft.WallType.Hide : FullScreenUILeft.WallType.ShowShort;
        public Transform? WallRoot => null;
        public FullScreenUILeft.BalloonType BalloonType
            => page == 0 ? FullScreenUILeft.BalloonType.Normal : FullScreenUILeft.BalloonType.Small;
        public string BalloonText => page == 0 ? "いらっしゃいませ！ きょうは パンが よく うれるニャ。" : "まるパンを 3こ ですって！";
        /// <summary>
        /// The frame may assign an NPC, but the value is dropped, since nothing here uses it.
        /// </summary>
        public UniqueNPC? NpcMewkin { set { } }

        public FullScreenUIFooter.Param FooterParam
        {
            // Builds a new footer at every read. The click handler looks up Next when it is
            // clicked, so it doesn't matter that Next is set after the footer was made.
            get
            {
                var footer = new FullScreenUIFooter.Param();
                footer.Add(
                    UIFullScreenFooterContentButton.AssetPath_Normal, FullScreenUIFooter.Anchor.Center,
                    new UIFullScreenFooterContentButton.Param { Text = "わたす", OnClick = () => Next?.Invoke() }, priority: 1);
                footer.Add(
                    UIFullScreenFooterContentButton.AssetPath_Sub, FullScreenUIFooter.Anchor.Center,
                    new UIFullScreenFooterContentButton.Param { Text = "ようすを みる" });
                // Later pages throw away the two buttons and start over with sorting and paging.
                // With them goes the only button that calls Next, so the chain ends at page 1.
                if (page > 0)
                {
                    footer = new FullScreenUIFooter.Param();
                    footer.Add(
                        UIFullScreenFooterContentSortButton.AssetPath, FullScreenUIFooter.Anchor.Right,
                        new UIFullScreenFooterContentSortButton.Param
                        {
                            Stacker = GameUI.I.Stacker, SortDialogParam = new UISortDialog.Param
                            {
                                SortInfos = [.. UISortDialog.GetSortTemplete(UISortDialog.ViewType.Item)],
                                SelectedInfo = new(SortUserData.Type.Get),
                            },
                        });
                    footer.Add(
                        UIFullScreenFooterContentPaging.AssetPath, FullScreenUIFooter.Anchor.Right,
                        new UIFullScreenFooterContentPaging.Param { MaxPage = 12 }, priority: 1);
                }
                return footer;
            }
        }

        public override System.Collections.IEnumerator? OnOpen(Param? param)
        {
            // Has to come before the dispatches, because title, wall, balloon and footer are all
            // chosen by it. A missing param counts as page 0.
            page = param?.Page ?? 0;
            // What it has to show is known only now.
            var frame = (FullScreenUIStacker)Stacker!;
            frame.Dispatch(FullScreenUI.Event.ChangeUI, this);
            frame.Dispatch(FullScreenUI.Event.ChangeFooter, this);
            frame.Dispatch(FullScreenUI.Event.ChangeLeft, this);
            return null;
        }
    }
}
