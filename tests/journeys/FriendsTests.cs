using Engine.Input;

namespace Journeys.Tests;

public sealed class FriendsTests
{
    static ICharaManager Charas => ServiceLocator<ICharaManager>.Instance;

    [Fact]
    public void Whoever_is_chosen_on_the_shelf_says_goodbye()
    {
        using var game = PlayedGame.OnIsland("friends");
        var (journey, count) = (game.Journey, Charas.GetAllPlayerMewkin().Length);
        Choose(game, "cat");
        game.Await<UIMewkinManekinList>("shelf");
        journey.Tap("Panel/FarewellMode");
        var (leaver, chosen) = FindFree();
        journey.Play(journey.Hand.Tap(chosen));
        game.TakePicture("chosen");
        journey.Play(journey.Hand.Press(Hand.CenterOf(chosen)).Wait(40).Lift());
        game.Await<UIOtherMewkinDetail>("closer");
        Rename(journey, (UIOtherMewkinDetail)GameUI.I.Stacker.Peek!, leaver);
        game.Leave();
        game.Await<UIMewkinManekinList>("still-chosen");
        SayGoodbye(game, leaver);
        // The same for one who is seen more closely.
        (leaver, chosen) = FindFree();
        journey.Play(journey.Hand.Press(Hand.CenterOf(chosen)).Wait(40).Lift());
        game.Await<UIOtherMewkinDetail>("next");
        SayGoodbye(game, leaver);
        Assert.Equal(count - 2, Charas.GetAllPlayerMewkin().Length);
    }

    [Fact]
    public void The_marks_lead_to_new_clothes_and_go_when_these_have_been_seen()
    {
        using var game = PlayedGame.OnIsland("new-clothes");
        var costumes = ServerDataManager.I.UserCharaModel;
        costumes.AddNotiveBadge(costumes.GetAllByList().First(static costume => costume.CharaModel is { IsDefault: false }), 0);
        Choose(game, "cat");
        game.Await<UIMewkinManekinList>("shelf");
        var mark = GameUI.I.Stacker.Get<UIMewkinManekinList>()!.clothesBadge;
        Assert.True(mark.Active);
        game.Journey.Tap("Panel/Clothes");
        game.Await<UIClothesShelf>("clothes");
        game.Journey.Until(() => !costumes.NeedNoticeBadge(), "the player has seen them");
        game.Leave();
        game.Await<UIMewkinManekinList>("seen");
        Assert.False(mark.Active);
    }

    static (string Id, SceneObject Cell) FindFree()
    {
        var leaver = Charas.GetAllPlayerMewkin().First(static mewkin => !mewkin.IsWorking).Data.UserCharaId;
        return (leaver, World.Current.FindAll<UIMewkinManekinListItem>().First(
            cell => cell.Owner.Active && cell.CurrentData?.mewkinData.UniqueCharaId == leaver).Owner);
    }

    /// <summary>The list of the others is there again afterwards.</summary>
    static void SayGoodbye(PlayedGame game, string leaver)
    {
        var journey = game.Journey;
        journey.Tap("Panel/Farewell");
        journey.Until(static () => GameUI.I.Stacker is { Peek: UIDialog, IsProcessing: false }, "is it meant?");
        game.TakePicture("really");
        journey.Tap("Buttons/Negative");
        journey.Until(
            () => PlayedGame.IsAtRest && ServerDataManager.I.UserChara.Get(leaver) is null && GameUI.I.Stacker.Peek is UIDialog,
            "it has left");
        game.TakePicture("left");
        journey.Play(journey.Hand.Strike(Key.Escape));
        game.Await<UIMewkinManekinList>("others");
        Assert.Null(Charas.GetPlayerMewkinById(leaver));
    }

    /// <summary>The name is there also for whoever looks at a neighbour and comes back.</summary>
    static void Rename(Journey journey, UIOtherMewkinDetail card, string mewkin)
    {
        card.detailMewkinName.OnEndEditDirect("たび");
        journey.Until(() => PlayedGame.IsAtRest && ServerDataManager.I.UserChara.Get(mewkin)!.Name == "たび", "it has a new name");
        var isLast = !card.rightArrow.Active;
        foreach (var isRight in (bool[])[!isLast, isLast])
        {
            journey.Play(journey.Hand.Tap(isRight ? card.rightArrow : card.leftArrow));
            journey.Until(
                () => card.m_TransitionSlide.CurrentState == Vorneth.CanvasUIExtension.UITransitionState.Show,
                "the next one is there");
        }
        Assert.Equal("たび", card.detailMewkinName.nameInputField.Text);
    }

    static void Choose(PlayedGame game, string entry)
    {
        game.Journey.Until(
            static () => PlayedGame.IsAtRest && GameManager.I.IsGameTop && !CameraManager.I.Control.IsControlStop,
            "the island is free");
        game.Journey.Tap("Menu/Open");
        game.Journey.Until(static () => GameUI.I.Top.Menu.IsOpen && !CommonUI.I.Shield.IsFilled, "the menu is open");
        game.Journey.Tap($"MenuWindow/Panel/Tiles/{entry}");
    }
}
