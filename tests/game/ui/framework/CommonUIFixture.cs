using System.Numerics;
using Engine.Input;
using Engine.UI;
using Multilingual;
using UI.TweenAnimation;
using Vorneth.CanvasUIExtension;

namespace Game.Tests.Ui;

/// <summary>The common interface with the plainest screens, a finger, and texts that name themselves.</summary>
public abstract class CommonUIFixture : IDisposable
{
    sealed class NamedTexts : ITextSetLoader
    {
        static readonly Dictionary<Category, Type> Ids = new()
        {
            [Category.Embedded] = typeof(TextIdEmbedded), [Category.UserProfile] = typeof(TextIdUserProfile),
            [Category.Common] = typeof(TextIdCommon),
        };

        public void Load(Language language, Category category, Action<TextSet>? onComplete, Action<Exception>? onError)
            => onComplete?.Invoke(
                new TextSet(Enum.GetValues(Ids[category]).Cast<object>().Select(id => KeyValuePair.Create((int)id, id.ToString()!))));
    }

    protected readonly World World;

    protected static CommonUI Common => CommonUI.I;

    protected CommonUIFixture()
    {
        Display.Set(1080, 1920);
        World = new World();
        World.TakeThread();
        Assets.Provide(UIDialog.AssetPath, Template.From(MakeDialog()));
        Assets.Provide(UIUserNameAlertDialog.AssetPath, Template.From(MakeAlert()));
        TextHolder.I.Initialize(new NamedTexts(), Language.Japanese);
        TextHolder.I.Load([Category.Embedded, Category.Common]);
        Template.From(MakeCommon()).Instantiate();
        Step();
    }

    public virtual void Dispose()
    {
        World.End();
        SynchronizationContext.SetSynchronizationContext(null);
        GC.SuppressFinalize(this);
    }

    protected static SceneObject Box(SceneObject parent, string name, float x = 0, float y = 0, float width = 1080, float height = 1920)
    {
        var box = SceneObject.Rect(name, parent.Transform);
        (box.RectTransform.SizeDelta, box.RectTransform.AnchoredPosition) = (new Vector2(width, height), new Vector2(x, y));
        return box;
    }

    protected static Button Button(SceneObject parent, string name, float x, float y = 0)
    {
        var button = Box(parent, name, x, y, 200, 100);
        button.Add<Image>();
        return button.Add<Button>();
    }

    static Label Words(SceneObject parent, string name)
    {
        var label = Box(parent, name, height: 50).Add<Label>();
        label.TouchTarget = false;
        return label;
    }

    static SceneObject MakeCommon()
    {
        var top = SceneObject.DraftRect("CommonUI");
        top.Add<Canvas>();
        var common = top.Add<CommonUI>();
        common.m_Stacker = Box(top, "Stacker").Add<SystemGUIStacker>();
        common.Stacker.fader = Box(common.Stacker.Owner, "Dim").Add<Image>();
        Box(top, "Clouds").SetActive(false);
        common.frontUI = Box(top, "Front").RectTransform;
        var loading = Box(top, "Loading");
        common.loading = loading.Add<UILoading>();
        common.Loading.canvasGroup = loading.Add<CanvasGroup>();
        common.Loading.textImage = Words(loading, "Asking");
        common.Loading.tweenAnimationPlayer = loading.Add<SimpleTweenSequencePlayer>();
        common.Loading.tweenAnimationPlayer.list = [new TweenDataSequence { Tweens = [] }];
        var shield = Box(top, "Shield");
        common.shield = shield.Add<UIShield>();
        common.Shield.fillImage = Box(shield, "Image").Add<Image>();
        return top;
    }

    static SceneObject MakeDialog()
    {
        var top = SceneObject.DraftRect("Dialog");
        var dialog = top.Add<UIDialog>();
        dialog.window = top.Add<UIWindow>();
        dialog.m_Transition = top.Add<UITransitionTweenAnimation>();
        dialog.m_Title = Words(Box(top, "TitleRow", y: 300, height: 100), "Title");
        dialog.m_Body = Words(top, "Body");
        dialog.m_BodyRectRoot = Box(top, "Content", height: 100).Add<LayoutElement>();
        (dialog.m_OKButton, dialog.m_YESButton) = (Button(top, "Ok", -300, -300), Button(top, "Yes", -100, -300));
        (dialog.m_NegativeButton, dialog.m_NOButton) = (Button(top, "Negative", 100, -300), Button(top, "No", 300, -300));
        (dialog.m_YESButtonText, dialog.m_NegativeButtonText, dialog.m_NOButtonText)
            = (Words(dialog.m_YESButton.Owner, "Text"), Words(
                dialog.m_NegativeButton.Owner, "Text"), Words(dialog.m_NOButton.Owner, "Text"));
        dialog.m_YESButtonText.Text = dialog.m_NOButtonText.Text = "built-in";
        return top;
    }

    static SceneObject MakeAlert()
    {
        var top = SceneObject.DraftRect("Alert");
        var alert = top.Add<UIUserNameAlertDialog>();
        alert.transition = top.Add<UITransitionTweenAnimation>();
        alert.direction = Words(top, "Direction");
        alert.okButton = Button(top, "Ok", 0);
        return top;
    }

    protected void Step(int frames = 1)
    {
        for (var i = 0; i < frames; i++)
            World.Step(1 / 30f);
    }

    protected void StepUntil(Func<bool> condition) => World.StepUntil(condition);

    /// <summary>As a player's finger does: whatever lies above the button takes the touch.</summary>
    protected void Tap(string button)
    {
        var hand = new Hand().Tap(button);
        StepUntil(() => hand.Done);
        Step(2);
    }

    protected void PressBack()
    {
        new Hand().Strike(Key.Escape);
        Step(3);
    }

    protected UIDialog Opened() => Opened<UIDialog>();

    protected T Opened<T>() where T : class
    {
        StepUntil(() => Common.Stacker.Peek is T && !Common.Stacker.IsProcessing);
        return (T)Common.Stacker.Peek!;
    }
}
