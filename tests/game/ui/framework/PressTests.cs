using System.Numerics;
using Engine.Rendering;
using Engine.UI;
using Vorneth;

namespace Game.Tests.Ui;

public class PressTests : CommonUIFixture
{
    sealed class Sounds : ISoundEffects
    {
        public readonly HashSet<int> Loaded = [13];
        public readonly List<int> Played = [];

        public bool IsLoaded(int id) => Loaded.Contains(id);
        public void Play(int id, float delay = 0f) => Played.Add(id);
        public void Unload(int id) => Loaded.Remove(id);

        public Task Preload(int id)
        {
            Loaded.Add(id);
            return Task.CompletedTask;
        }
    }

    [Fact]
    public void A_sound_leaves_with_the_last_toggle_that_brought_it()
    {
        var sounds = new Sounds();
        ServiceLocator<ISoundEffects>.Bind(sounds);
        var draft = SceneObject.DraftRect("toggle");
        draft.Add<Toggle>();
        // The second one was there before, for everybody.
        (draft.Add<ToggleObjectSE>().ON_SE_ID, draft.Get<ToggleObjectSE>()!.OFF_SE_ID) = (12, 13);
        var template = Template.From(draft);
        var (first, second) = (template.Instantiate<Toggle>(), template.Instantiate<Toggle>());
        first.Owner.DestroyNow();
        second.IsOn = !second.IsOn;
        second.IsOn = !second.IsOn;
        Assert.Equal([12, 13], sounds.Played.Order());
        second.Owner.DestroyNow();
        Assert.Equal([13], sounds.Loaded);
    }

    sealed class Note : AppStackableUIBase<AppUIStackerDefaultParam>;

    [Fact]
    public void A_screen_closed_by_a_button_is_heard_once()
    {
        var sounds = new Sounds { Loaded = { SE_ID.UI_Cancel } };
        ServiceLocator<ISoundEffects>.Bind(sounds);
        var draft = SceneObject.DraftRect("Note");
        draft.Add<Note>();
        Assets.Provide("Note", Template.From(draft));
        foreach (var byButton in new[] { true, false })
        {
            Common.Stacker.Open<Note>("Note", new AppUIStackerDefaultParam()).Forget();
            var note = Opened<Note>();
            if (byButton)
            {
                var button = Button(note.Owner, "fine", 0);
                button.Owner.Add<ButtonSE>().OnPointerClick(new PointerEvent(1, default));
                note.OnEscape(null);
            }
            else
                PressBack();
            StepUntil(() => Common.Stacker.IsEmpty && !Common.Stacker.IsProcessing);
        }
        Assert.Equal([SE_ID.UI_ApplyClick, SE_ID.UI_Cancel], sounds.Played);
    }

    [Theory]
    [InlineData(29, "Left")]
    [InlineData(-29, "Left")]
    [InlineData(31, "")]
    [InlineData(151, "Right")]
    public void A_swipe_leans_only_a_little(float degrees, string direction)
    {
        var told = "";
        var swipe = Box(Common.Owner, "swipe").Add<SwipeEventHandler>();
        swipe.OnSwipe.Add(to => told += to);
        swipe.OnTap.Add(_ => told += "tap");
        swipe.OnPointerDown(new PointerEvent(1, default));
        swipe.OnBeginDrag(new PointerEvent(1, default));
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        var end = new PointerEvent(1, new Vector2(cos, sin) * 300);
        swipe.OnPointerUp(end);
        swipe.OnEndDrag(end);
        Assert.Equal(direction, told);
    }

    [Fact]
    public void Only_pictures_that_may_give_way_under_the_finger_and_come_back()
    {
        var button = Button(Common.Owner, "pillow", 0);
        var (soft, hard) = (button.Get<Image>()!, Button(button.Owner, "badge", 0).Get<Image>()!);
        soft.Sprite = hard.Sprite = new Sprite(Texture.White);
        hard.Owner.Add<IgnoreButtonReaction>();
        var reaction = button.Owner.Add<ButtonReaction>();

        button.Interactable = false;
        reaction.OnPointerDown(new PointerEvent(1, default));
        Assert.Null(soft.Material);
        button.Interactable = true;
        reaction.OnPointerDown(new PointerEvent(1, default));
        Assert.Equal((true, null), (soft.Material?.IsEnabled("PUSHED"), hard.Material));
        // No finger is on the screen any more.
        Step(30);
        Assert.Equal((null, Vector3.One), (soft.Material, button.Transform.LocalScale));
    }

    [Fact]
    public void A_disabled_button_wears_its_other_look_until_it_wakes()
    {
        var button = Button(Common.Owner, "pillow", 0);
        var (image, day, night) = (button.Get<Image>()!, new Sprite(Texture.White), new Sprite(Texture.White));
        image.Sprite = day;
        button.Owner.Add<UIButtonInteractableGroup>().disabledLooks = [new DisabledLook { graphic = image, sprite = night }];
        foreach (var isUsable in new[] { false, true, false })
        {
            button.Interactable = isUsable;
            Step();
            Assert.Same(isUsable ? day : night, image.Sprite);
        }
        // A copy made meanwhile knows what it wears.
        var copy = button.Owner.Copy(Common.Transform);
        copy.Get<Button>()!.Interactable = true;
        Step();
        Assert.Same(day, copy.Get<Image>()!.Sprite);
    }
}
