using App;
using Engine.Input;

namespace Journeys.Tests;

/// <summary>The dialogs around the player's things, answered by a finger, in windows of all shapes.</summary>
public sealed class ItemDialogTests : IDisposable
{
    static readonly SortedDictionary<string, Action> All = Shows.FindAll(typeof(LocalGame).Assembly);
    static readonly (int Width, int Height)[] Windows = [(540, 960), (960, 540), (450, 1000), (700, 700)];

    Window? window;
    GameLoop? loop;

    void Open(string show, int shape = 0)
    {
        _ = new World();
        // Only this hand touches it, and no other window takes its touches away.
        window = new Window("Mewkin", Windows[shape % Windows.Length].Width, Windows[shape % Windows.Length].Height) { TakesInput = false };
        loop = new GameLoop(window);
        All[show]();
        Until(() => !IsEmpty && IsQuiet, $"{show} has opened");
    }

    public void Dispose()
    {
        World.End();
        window?.Dispose();
        AssetBundleResources.LocalContent = "";
    }

    static bool IsEmpty => GameUI.I.Stacker.IsEmpty && CommonUI.I.Stacker.IsEmpty;
    static bool IsQuiet => !GameUI.I.Stacker.IsProcessing && !CommonUI.I.Stacker.IsProcessing && !CommonUI.I.Shield.IsFilled;

    void Until(Func<bool> condition, string what)
    {
        for (var i = 0; i < 600 && !condition(); i++)
        {
            Elsewhere.LetCatchUp();
            loop!.Frame(1 / 30f);
        }
        Assert.True(condition(), $"never: {what}");
    }

    void Tap(string button)
    {
        Until(() => Hand.TryFind(button) is not null, $"{button} is there");
        var hand = new Hand().Tap(button);
        Until(() => hand.Done, $"{button} was tapped");
        for (var i = 0; i < 3; i++)
            loop!.Frame(1 / 30f);
        Until(() => IsQuiet, "all is quiet again");
    }

    [Theory]
    [InlineData("lack-item", "Close", 0)]
    [InlineData("lack-materials", "Ok", 1)]
    [InlineData("lack-hint", "Close", 2)]
    [InlineData("item-detail", "Close", 3)]
    [InlineData("ruby-question", "Cancel", 1)]
    [InlineData("rewards", "Close", 2)]
    [InlineData("bag", "Close", 1)]
    [InlineData("sort-dialog", "Close", 3)]
    [InlineData("user-id", "Close", 2)]
    [InlineData("tickets", "Close", 1)]
    [InlineData("sort-mewkins", "Ok", 0)]
    [InlineData("sort-decorations", "Ok", 1)]
    public void A_finger_closes_it(string show, string button, int shape)
    {
        Open(show, shape);
        Tap(button);
        Until(() => IsEmpty, $"{show} has closed");
    }

    [Fact]
    public void Filters_that_leave_nothing_keep_the_dialog_open()
    {
        Open("filter-dialog");
        Tap("Filter");
        Tap("Close");
        Assert.IsType<UIDialog>(GameUI.I.Stacker.Peek);
        Tap("Ok");
        Tap("Reset");
        Tap("Close");
        Until(() => IsEmpty, "the dialog has closed");
    }

    [Fact]
    public void Only_a_chosen_item_can_be_taken()
    {
        Open("item-list");
        Tap("Ok");
        Assert.IsType<UIItemList>(GameUI.I.Stacker.Peek);
        Tap("Item");
        Assert.True(((UIItemList)GameUI.I.Stacker.Peek!).SelectedItemId > 0);
        Tap("Ok");
        Until(() => IsEmpty, "the list has closed");
    }
}
