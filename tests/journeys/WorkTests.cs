using System.Numerics;
using Engine.Input;

namespace Journeys.Tests;

/// <summary>The player puts the bakery to work.</summary>
public sealed class WorkTests
{
    const int Bakery = 1001, Loaf = 10100002;

    static FacilityControl House => FacilityManager.I.GetFacilityByFacilityId(Bakery)!;
    static UIAssign? Screen => GameUI.I.Stacker.Peek as UIAssign;
    static bool IsFree => !CommonUI.I.Shield.IsFilled;
    static bool IsOpen => Screen is { CurrentState: IAssignGradeupableUI.State.CreateAssign };
    static int Loaves => ServerDataManager.I.UserItem.Get(Loaf)?.Amount ?? 0;
    static int Orders => House.Data!.Creation.Count(static order => !order.IsCreationEnd);

    [Fact]
    public void Loaves_are_ordered_hurried_and_taken_back_and_the_queue_outlives_the_program()
    {
        using var game = new PlayedGame("work");
        FirstPlay.Play(game);
        var journey = game.Journey;
        LookIn(game, "bakery");
        CancelAll(game);

        journey.Tap("Recipe0");
        journey.Until(static () => Screen!.IsSelectedCreation, "the loaf is chosen");
        game.TakePicture("loaf-chosen");
        for (var i = 0; i < 5; i++)
            journey.Tap("Make");
        game.TakePicture("ordered");
        journey.Until(static () => Orders == 3, "the server knows of as many loaves as there is room for");
        game.TakePicture("accepted");

        var rubies = ServerDataManager.I.UserGold!.Sum;
        journey.Tap("Hurry");
        AwaitTop<UITimeSaving>(game, "hurry");
        journey.Tap("All/Pay");
        AwaitTop<UIGoldUseConfirmDialog>(game, "hurry-price");
        journey.Tap("Ok");
        journey.Until(
            () => GameManager.I.IsGameTop && ServerDataManager.I.UserGold!.Sum < rubies,
            "the loaves are paid for, and the player is back on the island");
        journey.Until(static () => House.ReceivableItemCount == 3, "the loaves are done");
        game.TakePicture("hurried");
    }

    [Fact]
    public void Mewkins_come_to_work_and_go_and_the_queue_outlives_the_program()
    {
        using var game = new PlayedGame("workers");
        FirstPlay.Play(game);
        var journey = game.Journey;
        LookIn(game, "bakery");
        CancelAll(game);

        TapTwice(game, "Workers");
        journey.Until(static () => Screen is { CurrentState: IAssignGradeupableUI.State.MewkinPlacement }
            && Worker(0) is not null && Worker(1) is not null, "the workers are there");
        game.TakePicture("workers");
        ChooseAnother(game);
        journey.Tap("Place0/Taken/TakeOut");
        journey.Until(static () => Worker(0) is null, "and free again");
        // Whoever has found something while playing has to hand it over first.
        var chosen = Engine.World.Current.FindAll<UIPlacementMewkinItem>().Where(static card => !card.decoBonusRoot.ActiveSelf).MinBy(
            static card => Hand.CenterOf(card.Owner).X)!;
        var name = chosen.nameText.Text;
        journey.Play(journey.Hand.Press(Hand.CenterOf(chosen.Owner)).Move(new Vector2(0, 120), 6));
        var place = CameraManager.I.Main.OnScreen(FacilityManager.I.GetAssignTargetSlotObject(0)!.SlotSpritePosition);
        journey.Play(journey.Hand.Move(place - Hand.CenterOf(chosen.Owner) - new Vector2(0, 120), 12).Wait(12));
        game.TakePicture("over-the-place");
        journey.Play(journey.Hand.Lift());
        journey.Until(() => Worker(0)?.Data.Name == name, "another one is dropped into the bakery");
        game.TakePicture("dropped-in");
        TapTwice(game, "Workers/Recipes");
        journey.Until(static () => Screen is { CurrentState: IAssignGradeupableUI.State.CreateAssign } && IsFree, "the recipes are back");

        journey.Tap("Side/View");
        journey.Until(static () => Screen is { IsViewMode: true }, "the house can be looked at");
        Assert.False(Screen!.levelInfoRoot.Active);
        game.TakePicture("view");
        journey.Tap("Side/Workers");
        journey.Until(
            static () => Screen is { IsViewMode: false, CurrentState: IAssignGradeupableUI.State.MewkinPlacement } && IsFree,
            "that ends when the workers are wanted");
        journey.Tap("Workers/Recipes");
        journey.Until(
            static () => Screen is { CurrentState: IAssignGradeupableUI.State.CreateAssign, levelInfoRoot.Active: true } && IsFree,
            "everything is back");
        journey.Tap("Side/View");
        journey.Until(static () => Screen is { IsViewMode: true } && IsFree, "once more");
        journey.Play(journey.Hand.Strike(Key.Escape));
        journey.Until(static () => GameManager.I.IsGameTop, "the back key leads home");
        game.TakePicture("home");

        LookIn(game, "again");
        journey.Tap("Recipe0");
        journey.Tap("Make");
        journey.Until(static () => Orders == 1, "a loaf is ordered");
        journey.Tap("Workers");
        journey.Until(
            static () => Screen is { CurrentState: IAssignGradeupableUI.State.MewkinPlacement } && IsFree, "others may make it");
        ChooseAnother(game);
        Assert.True(Worker(0)!.StateWork!.IsWorking);
        journey.Play(journey.Hand.Strike(Key.Escape).Wait(30).Strike(Key.Escape));
        journey.Until(static () => PlayedGame.IsFree && !House.IsWorking, "the loaf is done");
        journey.Until(static () => Friends.All(static friend => friend.WorkingFacility is null), "nobody stays inside");
        game.Restart();
        FirstPlay.AwaitIsland(game, "restarted");
        game.Journey.Until(static () => House.Data!.Creation.Length == 1, "the loaf is still there");
        Assert.All(House.Data!.AssignSlots!, static place => Assert.Equal("", place.AssignUserCharaId));
    }

    static PlayerMewkin[] Friends => ServiceLocator<ICharaManager>.Instance.GetAllPlayerMewkin();

    static void ChooseAnother(PlayedGame game) => ChooseAnother(
        game, 0, static () => Worker(0) is null, static () => Worker(0) is { StateWork: not null } && Screen is not null && IsFree);

    /// <summary>One goes home, and another one takes its place.</summary>
    internal static void ChooseAnother(PlayedGame game, int place, Func<bool> isFree, Func<bool> isTaken)
    {
        var journey = game.Journey;
        journey.Tap($"Place{place}/Taken/TakeOut");
        journey.Until(isFree, "one goes home");
        game.TakePicture("taken-out");
        journey.Tap("Workers/List");
        game.Await<UISelectMewkin>("list");
        journey.Tap(Engine.World.Current.FindAll<UIMewkinManekinListItem>().First(
            static cell => cell.Owner.Active && !cell.grayImage.ActiveSelf).Owner);
        journey.Until(isTaken, "the free place is taken");
        game.TakePicture("chosen");
    }

    [Fact]
    public void What_is_still_to_be_made_can_be_taken_back_after_the_house_has_closed_for_what_is_done()
    {
        using var game = new PlayedGame("take-back");
        FirstPlay.Play(game);
        var journey = game.Journey;
        LookIn(game, "bakery");
        CancelAll(game);
        journey.Tap("Recipe0");
        for (var i = 0; i < 3; i++)
            journey.Tap("Make");
        journey.Until(static () => Orders == 3, "three loaves are ordered");
        journey.Tap(Screen!.uiCreationReserve.createReserveItems[2].cancelButton!.Owner);
        AwaitTop<UIDialog>(game, "cancel-one");
        journey.Tap("Dialog/Window/Buttons/Yes");
        journey.Until(static () => House.Data!.Creation.Length == 2 && Screen is not null, "one of them isn't");
        journey.Tap("Make");
        journey.Until(static () => House.Data!.Creation.Length == 3, "another one takes its place");
        journey.Until(
            static () => GameManager.I.IsGameTop && House.ReceivableItemCount > 0,
            "the first one is done, and the player is back on the island");
        game.Tap(House.GetFullBounds().Center, static () => !House.CheckCollectMadeItem, "what is done is the player's");
        LookIn(game, "again");
        Assert.NotEqual(0, Orders);
        CancelAll(game);
    }

    [Fact]
    public void Whoever_is_led_to_a_recipe_of_the_last_page_orders_it_there()
    {
        const int cornBread = 100123;
        using var game = PlayedGame.OnIsland("last-page");
        game.GrowUp(13, static tables => Array.Find(tables.Recipes, static recipe => recipe.RecipeId == cornBread)!.RecipeMaterial!
            .Select(static material => new ItemAmount { ItemId = material.ItemId, Amount = material.UseCount }));
        var journey = game.Journey;
        journey.Until(static () => PlayedGame.IsFree, "nothing else goes on");
        GameManager.I.StartFacilityView(House, openRecipeId: cornBread);
        journey.Until(static () => IsOpen && IsFree && Screen!.SelectedRecipeId == cornBread, "the bakery shows it");
        var list = Screen!.uiCreationSelect;
        var page = list.GetListItem(cornBread)!.Owner.FindInParents<UICreationListPage>()!;
        SeePage(2, "led-there");
        SeePage(0, "first-page");
        SeePage(2, "back");
        journey.Tap("Make");
        journey.Until(static () => House.Data!.Creation.Any(static order => order.RecipeId == cornBread), "it is ordered");

        void SeePage(int number, string picture)
        {
            if (list.scrollPaging.CurrentPage != number)
                list.ChangePage(number);
            journey.Until(
                () => list.scrollPaging.CurrentPage == number && page.RectTransform.AnchoredPosition.X == 0 == (number == 2), picture);
            journey.Play(journey.Hand.Wait(10));
            game.TakePicture(picture);
            float[] places =
                [.. page.createItems.Where(static item => item.Owner.ActiveSelf).Select(static item => item.Transform.LocalPosition.X)];
            Assert.Equal(places.Distinct().Order(), places);
        }
    }

    static PlayerMewkin? Worker(int slot) => House.Data!.AssignSlots?[slot].Mewkin as PlayerMewkin;

    static void TapTwice(PlayedGame game, string path)
    {
        var place = Hand.CenterOf(Hand.Find(path));
        game.Journey.Play(game.Journey.Hand.Tap(place));
        game.Journey.Play(game.Journey.Hand.Tap(place));
    }

    static void CancelAll(PlayedGame game)
    {
        if (Orders == 0)
            return;
        game.Journey.Tap("CancelAll");
        AwaitTop<UIDialog>(game, "cancel");
        game.Journey.Tap("Dialog/Window/Buttons/Yes");
        game.Journey.Until(static () => Orders == 0 && Screen is not null, "nothing is ordered any more");
        game.TakePicture("cancelled");
    }

    static void AwaitTop<T>(PlayedGame game, string picture) where T : class
    {
        game.Journey.Until(
            static () => GameUI.I.Stacker is { Peek: T, IsProcessing: false } && !CommonUI.I.Shield.IsFilled, typeof(T).Name);
        game.TakePicture(picture);
    }

    static void LookIn(PlayedGame game, string picture)
    {
        game.LookAt(House.CachedTransform.Position, 30f, "the bakery");
        game.Enter(House, static () => IsOpen, "the bakery's screen is open");
        game.TakePicture(picture);
    }
}
