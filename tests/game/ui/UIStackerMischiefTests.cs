using System.Collections;
using Engine.UI;
using Vorneth;
using Vorneth.CanvasUIExtension;

namespace Game.Tests.Ui;

/// <summary>
/// Screens that fail at any step are opened, closed and interrupted in any order; the stacker comes to rest all the same.
/// </summary>
public class UIStackerMischiefTests
{
    static Random chance = new();

    readonly World world = new();
    readonly UIStacker stacker = SceneObject.Rect("stacker").Add<UIStacker>();
    readonly List<IFuture> asked = [];

    public UIStackerMischiefTests()
    {
        foreach (var type in new[] { typeof(Menu), typeof(Letter) })
        {
            var draft = SceneObject.DraftRect(type.Name);
            draft.Add<CanvasGroup>();
            var fade = draft.Add<UITransitionAlphaFade>();
            fade.m_CanvasGroup = draft.Get<CanvasGroup>()!;
            fade.m_ShowDuration = fade.m_HideDuration = 0.15f;
            draft.Add(type);
            Assets.Provide(type.Name, Template.From(draft));
        }
    }

    abstract class Screen : StackableUIBase<UIStacker.DefaultParam>
    {
        public override UITransitionBase? GetTransition() => Get<UITransitionBase>();
        public override void OnEscape(Action? onComplete) => Stacker!.Pop().ObserveComplete(onComplete);
        public override IEnumerator? OnOpen(UIStacker.DefaultParam? param) => MaybeFail();
        public override IEnumerator? OnShow() => MaybeFail();
        public override IEnumerator? OnHide() => MaybeFail();
        public override IEnumerator? OnClose() => MaybeFail();

        static IEnumerator MaybeFail()
        {
            for (var frames = chance.Next(4); frames > 0; frames--)
                yield return null;
            if (chance.Next(8) == 0)
                throw new InvalidDataException("torn");
        }
    }

    sealed class Menu : Screen;

    sealed class Letter : Screen;

    [Theory]
    [MemberData(nameof(Seeds))]
    public void Nothing_stays_locked_or_half_open(int seed)
    {
        Reports.Expect("torn", "Push Missing");
        chance = new Random(seed);
        for (var i = 0; i < 200; i++)
        {
            if (chance.Next(3) == 0)
                Meddle();
            world.Step(1 / 30f);
        }
        for (var i = 0; i < 60_000 && stacker.IsProcessing; i++)
        {
            Thread.Sleep(chance.Next(2));
            world.Step(1 / 30f);
        }
        Assert.All(asked, static future => Assert.True(future.Completed));
        Assert.False(stacker.IsProcessing);
        if (stacker.Peek is Screen top)
            Assert.Equal(UITransitionState.Show, top.GetTransition()!.CurrentState);
        Assert.Equal(stacker.Count, stacker.Transform.ChildCount);
        Assert.NotNull(stacker.Push<Menu>("Menu"));
    }

    public static TheoryData<int> Seeds => [.. Enumerable.Range(1, 12)];

    void Meddle()
    {
        switch (chance.Next(9))
        {
            case 0: Ask(stacker.Push<Menu>("Menu")); break;
            case 1: Ask(stacker.Open<Letter>("Letter")); break;
            case 2: Ask(stacker.Open<Letter>("Missing")); break;
            case 3: Ask(stacker.Pop()); break;
            case 4: Ask(stacker.PopTo<Menu>(new UIStacker.PopToParam(chance.Next(2) == 0, isTargetHide: false))); break;
            case 5: Ask(stacker.PopAll(new UIStacker.PopToParam(chance.Next(2) == 0, isTargetHide: false))); break;
            case 6: stacker.Peek?.OnEscape(null); break;
            case 7: Ask(stacker.Open<Menu>("Menu", new UIStacker.DefaultParam { canHideAnimation = false })); break;
            case 8: (stacker.Peek as Screen)?.GetTransition()?.Kill(); break;
        }
    }

    void Ask(IFuture? future)
    {
        if (future is not null)
            asked.Add(future);
    }
}
