using Engine.UI;
using Mewkin2.Net;
using Vorneth;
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

    /// <summary>Those who live on the island come for a visit; the list gives them back when it closes.</summary>
    [Show("mewkin-visit")]
    static void ShowVisitors() => Visit();

    [Show("bench-mewkin-visit")]
    static void RunningVisitors() => Visit(static list => list.Owner.Add<Wander>());

    static void Visit(Action<ScrollView>? then = null)
    {
        OpenWithCharacters();
        var friends = CharactersShow.AdoptAll(ServerDataManager.I);
        var characters = (CharaManager)ServiceLocator<ICharaManager>.Instance;
        var arrival = characters.StartRoutine(characters.CreatePlayerMewkins(friends));
        SampleIsland.WaitFor(() => arrival.Done);
        var list = Fill("show/mewkin-live-cell", static cell => cell.Add<VisitorCell>(), friends);
        then?.Invoke(list);
    }

    sealed class VisitorCell : ScrollViewItemBase<UserChara>
    {
        public override bool UpdateData(UserChara? mewkin)
        {
            Get<Mewkin3DIcon>()!.Setup(mewkin!);
            return false;
        }
    }

    /// <summary>Fixed ones that a layout brings along; each waves for a while and then holds still.</summary>
    [Show("mewkin-models")]
    static void Models()
    {
        OpenWithCharacters();
        CharactersShow.AdoptAll(ServerDataManager.I);
        var page = Assets.Load<Template>("show/mewkin-models").Instantiate(GameUI.I.Stacker.Transform);
        foreach (var model in page.FindAll<UIMewkinModel>())
            Greet(model).Forget();
    }

    static async Task Greet(UIMewkinModel model)
    {
        await Wait.Until(() => model.IsSetup);
        model.PlayAnimation("Idle", 1f);
        model.StopAnimationAtTime(0.5f);
    }

    /// <summary>The same friends as flat pictures, taken by the game itself.</summary>
    [Show("mewkin-icons")]
    static void Icons()
    {
        OpenWithCharacters();
        CharaIconCache.DeleteAll();
        var page = Assets.Load<Template>("show/mewkin-icons").Instantiate(GameUI.I.Stacker.Transform);
        foreach (var (icon, mewkin) in page.FindAll<MewkinIconBase>().Zip(CharactersShow.AdoptAll(ServerDataManager.I)))
            icon.Setup(mewkin);
    }

    public static void OpenWithCharacters()
    {
        SamplePlayer.Open();
        IslandShow.AddSun();
        var characters = new SceneObject("characters").Add<CharaManager>();
        var prepared = characters.StartRoutine(characters.PrepareResources());
        SampleIsland.WaitFor(() => prepared.Done);
    }

    static ScrollView MewkinList()
    {
        OpenWithCharacters();
        var friends = CharactersShow.AdoptAll(ServerDataManager.I);
        return FillShelf([.. Enumerable.Range(0, 60).Select(i => friends[i * 7 % friends.Length])]);
    }

    public static ScrollView FillShelf(UserChara[] friends) => Fill("show/mewkin-cell", static cell => cell.Add<MewkinCell>(), friends);

    static ScrollView Fill(string cellPath, Action<SceneObject> prepare, UserChara[] friends)
    {
        var page = Assets.Load<Template>("show/mewkin-list").Instantiate(GameUI.I.Stacker.Transform);
        var cell = Assets.Load<Template>(cellPath).Instantiate(GameUI.I.Transform);
        prepare(cell);
        cell.SetActive(false);
        var list = page.Find<ScrollView>()!;
        list.Build(friends, cell, 24);
        return list;
    }

    sealed class MewkinCell : ScrollViewItemBase<UserChara>
    {
        public override bool UpdateData(UserChara? mewkin)
        {
            Owner.FindByName("Name")!.Get<Label>()!.Text = mewkin!.Name;
            Owner.Find<UIMewkinManekin>()!.Setup(new UIMewkinManekin.Param
            {
                CharaId = mewkin.CharaId,
                SkinId = mewkin.SkinId,
                ModelSet = mewkin.MergedCharaModelSet,
            });
            return false;
        }
    }

    /// <summary>Scrolls up and down for ever.</summary>
    sealed class Wander : Component
    {
        protected override void OnUpdate() => Get<ScrollView>()!.SetNormalized(1, 0.5f + 0.5f * MathF.Cos((float)Clock.Now * 0.5f));
    }
}
