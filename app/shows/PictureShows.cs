/*
 * Shows the player's mewkins as live models in a scrolling list, or as flat icons. Both ways begin
 * with OpenWithCharacters, which opens the sample player and waits until the character manager has
 * its resources. MewkinList then builds the list from a hidden cell, whose MewkinCell fills in the
 * name and the model. Wander drives the same list without a finger.
 */
using Engine;
using Engine.UI;
using Mewkin2;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace App.Shows;

/// <summary>Live Mewkins in screens.</summary>
static class PictureShows
{
    [Show("mewkin-list")]
    static void ShowList() => MewkinList();

    /// <summary>24 of them while a finger scrolls without a rest.</summary>
    [Show("bench-mewkin-list")]
    static void RunningList() => MewkinList().Owner.Add<Wander>();

    /// <summary>The same friends as flat pictures, taken by the game itself.</summary>
    [Show("mewkin-icons")]
    static void Icons()
    {
        OpenWithCharacters();
        // Emptied before the icons are set up, so that pictures kept from an earlier run aren't
        // shown in place of new ones.
        CharaIconCache.DeleteAll();
        var page = Assets.Load<Template>("show/mewkin-icons").Instantiate(GameUI.I.Stacker.Transform);
        // Zip ends with the shorter side, so spare icons on the page aren't set up and spare
        // friends are left out.
        foreach (var (icon, mewkin) in page.FindAll<MewkinIconBase>().Zip(CharactersShow.AdoptAll(ServerDataManager.I)))
            icon.Setup(mewkin);
    }

    public static void OpenWithCharacters()
    {
        SamplePlayer.Open();
        IslandShow.AddSun();
        var characters = new SceneObject("characters").Add<CharaManager>();
        var prepared = characters.StartRoutine(characters.PrepareResources());
        // The routine moves on only while the world steps, and WaitFor does the stepping.
        SampleIsland.WaitFor(() => prepared.Done);
    }

    static ScrollView MewkinList()
    {
        OpenWithCharacters();
        var page = Assets.Load<Template>("show/mewkin-list").Instantiate(GameUI.I.Stacker.Transform);
        var cell = Assets.Load<Template>("show/mewkin-cell").Instantiate(GameUI.I.Transform);
        // The cell gets its component before the list is built from it, and is hidden because it
        // is only the pattern.
        cell.Add<MewkinCell>();
        cell.SetActive(false);
        var friends = CharactersShow.AdoptAll(ServerDataManager.I);
        var list = page.Find<ScrollView>()!;
        // Sixty entries from fewer friends, taken in steps of seven so that neighbours differ:
        // with ten friends the order starts 0, 7, 4, 1. There has to be at least one friend, or
        // the remainder fails.
        list.Build(Enumerable.Range(0, 60).Select(i => friends[i * 7 % friends.Length]).ToArray(), cell, 24);
        return list;
    }

    sealed class MewkinCell : ScrollViewItemBase<UserChara>
    {
        public override bool UpdateData(UserChara? mewkin)
        {
            Owner.FindByName("Name")!.Get<Label>()!.Text = mewkin!.Name;
            Owner.Find<UIMewkinManekin>()!.Setup(new UIMewkinManekin.Param { CharaId = mewkin.CharaId, SkinId = mewkin.SkinId, ModelSet = mewkin.CharaModelSet });
            return false;
        }
    }

    /// <summary>Scrolls up and down for ever.</summary>
    sealed class Wander : Component
    {
        /// <summary>
        /// The cosine is brought from -1..1 to 0..1, the whole length of the list; one way there
        /// and back takes about 12.6 seconds.
        /// </summary>
        protected override void OnUpdate() => Get<ScrollView>()!.SetNormalized(1, 0.5f + 0.5f * MathF.Cos((float)Clock.Now * 0.5f));
    }
}
