using Engine.Text;
using Engine.UI;
using UI.TweenAnimation;

namespace Authoring.Screens;

/// <summary>The island stays in view; words lie below, answers above them, and the ways out at the upper edge.</summary>
sealed class TalkTop : IContent
{
    const int Slots = 5, Layers = 2;
    const float MessageHeight = 340, AnswerWidth = 700, AnswerHeight = 116, AnswerStep = 136;

    public void Declare(ContentList list) => list.Screen<UITalkTop>(UITalkTop.AssetPath, Make);

    static void Make(SceneObject top, UITalkTop screen)
    {
        screen.imageBgList = [.. Enumerable.Range(0, Layers).Select(i => top.Picture($"Background{i}", Place.Center(0, 0, 0, 0), null))];
        screen.talkMewkinList = [.. Enumerable.Range(0, Slots).Select(i => MakeSlot(top, i))];
        screen.imageIconList =
        [
            .. Enumerable.Range(0, Layers).Select(i => top.Picture($"Picture{i}", Place.Center(0, 240, 280, 280), null)),
        ];
        foreach (var picture in screen.imageIconList)
            picture.KeepAspect = true;
        top.Box("Hold", Place.Fill()).Add<TouchArea>();

        var below = top.Box("Below", Place.Fill());
        screen.uiMessage = MakeMessage(below);
        screen.tapScreenObj = top.Box("Tap", Place.Fill());
        screen.tapScreenObj.Add<TouchArea>();
        screen.tapScreenObj.Add<Button>().Calls(screen.OnTapScreen);
        screen.uiSelection = MakeAnswers(top);
        screen.infoControl = top.Box("Info", Place.At(0.5f, 0, 0, MessageHeight + 3 * AnswerStep + 220, 0, 0)).Add<UIMessageInfoControl>();
        // Above the answers, wherever they are.
        screen.infoControl.Owner.Add<WideWindowPlace>().widePosition = -Style.Margin - AnswerWidth / 2;
        screen.toolButtonsRoot = top.Box("Tools", Place.Top(0, 200));
        screen.uiSubMenu = MakeTools(screen.toolButtonsRoot, screen);
        screen.skipBtn = screen.uiSubMenu.skipButton.Owner;

        var transition = top.Add<UITransitionSplitMove>();
        transition.m_IsInitialShow = true;
        transition.m_Buttom = new AnchorTarget { Rect = below.RectTransform, Offset = new Vector3(0, -MessageHeight - 200, 0) };
        transition.m_Top = new AnchorTarget { Rect = screen.toolButtonsRoot.RectTransform, Offset = new Vector3(0, 260, 0) };
    }

    static TalkMewkinController MakeSlot(SceneObject top, int index)
    {
        var owner = top.Box($"Slot{index}", Place.Center(0, 0, 0, 0));
        var slot = owner.Add<TalkMewkinController>();
        slot.dialogAnimator = owner.Add<UIMewkinDialogAnimator>();
        slot.dialogEffect = owner.Add<UIMewkinDialogEffect>();
        slot.dialogEffect.effectHolder = owner.Box("Feeling", Place.Center(0, 0, 0, 0)).RectTransform;
        slot.dialogEffect.effectHolder.LocalScale = new Vector3(160);
        return slot;
    }

    /// <summary>Somebody's words at the lower edge.</summary>
    public static UIMessage MakeMessage(SceneObject below)
    {
        var box = below.Box("Message", new Place(
            new Vector2(0.5f, 0), new Vector2(0.5f, 0), new Vector2(0.5f, 0), new Vector2(0, 44),
            new Vector2(1000, MessageHeight)));
        box.PopTransition();
        var message = box.Add<UIMessage>();
        message.rectTransform = box.RectTransform;
        message.BalloonImage = box.Surface("Balloon", Place.Fill(), "balloon");
        message.BalloonImage.TouchTarget = false;
        message.BalloonSpriteList =
        [
            Skins.Get("balloon"), Skins.Get("balloon"), Skins.Get("balloon-cloud"), Skins.Get("balloon-shout"),
            Skins.Get("balloon-self"), Skins.Get("balloon"), Skins.Get("balloon"),
        ];
        message.messageText = box.Text(
            "Text", Place.Fill(72, 52, 72, 72), "",
            Style.Body with { Size = 44, SmallestSize = 32, RichText = true, Place = TextPlace.Middle });
        var plate = box.Surface("Name", Place.At(0, 1, 44, 36, 360, 84), "tag");
        (plate.Color, plate.TouchTarget, message.nameRoot) = (Style.Go.Bottom, false, plate.Owner);
        message.nameText = plate.Owner.Text(
            "Text", Place.Fill(24, 4, 24, 6), "",
            (Style.Body with { Size = 38, Weight = FontWeight.ExtraBold, Wrap = false }).Centered(), Style.OnDark);
        message.showCompleteObject = box.Picture("Next", Place.At(1, 0, -52, 36, 64, 64), Icons.Get("paw"), Style.Go.Top).Owner;
        message.showCompleteObject.Add<SimpleTweenSequencePlayer>().list = [Moves.Bob(12, 0.8f)];
        message.TimeShowCompleteSkip = 0.3f;
        return message;
    }

    static UITalkSelectionList MakeAnswers(SceneObject top)
    {
        var root = top.Box("Answers", Place.Fill());
        var answers = root.Add<UITalkSelectionList>();
        answers.twoChoiceParent = new() { Left = Row("First", 1), Right = Row("Second", 0) };
        answers.threeChoiceParent = new() { Left = Row("Upper", 2), Middle = Row("Middle", 1), Right = Row("Lower", 0) };
        answers.selectButtonObjs = [MakeAnswer(root, "Answer", Style.Go), MakeAnswer(root, "Calm", Style.Calm)];
        return answers;

        RectTransform Row(string name, int up)
        {
            var row = root.Box(name, new Place(
                new Vector2(0.5f, 0),
                new Vector2(0.5f, 0),
                new Vector2(0.5f, 0),
                new Vector2(0, MessageHeight + 108 + up * AnswerStep),
                new Vector2(AnswerWidth, AnswerHeight)));
            // In the middle of a wide window they would lie over the speaker's face.
            row.Add<WideWindowPlace>().widePosition = -Style.Margin;
            return row.RectTransform;
        }
    }

    static UISelectButton MakeAnswer(SceneObject root, string name, ButtonKind kind)
    {
        var owner = root.Box(name, Place.Fill());
        var answer = owner.Add<UISelectButton>();
        answer.canvasGroup = owner.Add<CanvasGroup>();
        var life = owner.Box("Life", Place.Fill());
        (answer.rectTransform, _) = (life.RectTransform, life.Tag("life"));
        var button = life.Button("Button", Place.Fill(), kind, "").Calls(answer.OnTapButton);
        answer.selectText = button.Owner.FindByName("Text")!.Get<Label>()!;
        answer.tweenInOut = owner.Add<SimpleTweenSequencePlayer>();
        (answer.tweenInOut.list, answer.tweenInOut.isPlayOnEnable) = ([Moves.PopIn("life"), Moves.PopOut("life")], false);
        answer.transitionSelected = life.Add<SimpleTweenSequencePlayer>();
        answer.transitionSelected.list =
        [
            Moves.Of("chosen", new TweenDataScale { Curve = Moves.Through((0, 1), (0.1f, 1.1f), (0.2f, 1), (0.45f, 1), (0.55f, 0)) }),
        ];
        answer.transitionSelected.isPlayOnEnable = false;
        owner.SetActive(false);
        return answer;
    }

    /// <summary>One in each corner: between them are ears, and what somebody feels.</summary>
    static UITalkSubMenu MakeTools(SceneObject root, UITalkTop screen)
    {
        var box = root.Box("Menu", Place.Fill(36, 36, 36, 36));
        var menu = box.Add<UITalkSubMenu>();
        menu.logButton = box.IconButton("Log", Place.At(0, 0.5f, 0, 0, 128, 120), Style.Calm, Icons.Get("book"))
            .Calls(screen.OnClickOpenLog);
        menu.skipButton = box.Button("Skip", Place.At(1, 0.5f, 0, 0, 308, 112), Style.No, "スキップ").Calls(screen.OnClickSkip);
        var moves = box.Add<SimpleTweenSequencePlayer>();
        (moves.list, moves.isPlayOnEnable) = ([Moves.RiseIn(-240), Moves.SinkOut(-240)], false);
        return menu;
    }
}
