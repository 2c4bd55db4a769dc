using System.Collections;
using System.Numerics;
using Engine.Text;
using Engine.UI;
using Mewkin2.Net;
using Vorneth;
using Vorneth.Sequences;

namespace App.Shows;

/// <summary>
/// A Mewkin acts out what comes to its mind, how it answers a tap, and what its clothes make of it,
/// one after another. `MEWKIN_BEHAVIOUR=nap` names one of them, `MEWKIN_TAPS=2,3.5` taps it at these
/// seconds, and `--moments 8` puts its course into one picture.
/// </summary>
static class BehavioursShow
{
    [Show("behaviours")]
    static void Build()
    {
        Lawn();
        var mewkin = ServiceLocator<ICharaManager>.Instance.GetAllPlayerMewkin()[0];
        var title = Page.Write(
            "Title", SceneObject.Rect("Canvas").Add<Canvas>().Transform, "", 64, Page.Ink,
            new TextStyle { Weight = FontWeight.ExtraBold });
        title.Rect.AnchorMin = new Vector2(0, 0.9f);
        var wanted = AppSettings.Get("BEHAVIOUR", "");
        var acts = FindActs().Where(act => wanted.Length == 0 || act.Name == wanted).ToArray();
        mewkin.StartRoutine(Perform(mewkin, acts, title));
        Companion.Of(mewkin, distance: 6.5f);
    }

    /// <summary>An empty lawn: one who waits to be told what to do, and a friend for what takes two.</summary>
    [Show("lawn")]
    static void Lawn()
    {
        CameraShows.Open(static () => SampleIsland.Decorate([]));
        SampleIsland.WaitFor(static () => GameManager.I.IsGameStart);
        var characters = ServiceLocator<ICharaManager>.Instance;
        var mewkin = characters.GetAllPlayerMewkin()[0];
        var lawn = FieldManager.I.CurrentArea!.GetParkAll().First(static park => park.ParkId == LittleScenes.Park).CachedTransform.Position;
        var friend = characters.GetAllPlayerMewkin()[1];
        foreach (var other in characters.GetAllFreeMewkin(CharaFlag.Mewkin).Where(other => other != friend).ToArray())
        {
            other.Claims.Take();
            if (other != mewkin)
                other.Hide(true);
        }
        LittleScenes.Put(friend, lawn + new Vector3(2.5f, 0, 2));
        LittleScenes.Put(mewkin, lawn);
        CameraManager.I.Control.LookAtPosition = lawn;
        GameUI.I.Top.Show(false);
    }

    static IEnumerable<(string Name, Func<PlayerMewkin, Task> Play)> FindActs()
    {
        var known = ServiceLocator<ICharaManager>.Instance.Resource!;
        foreach (var action in known.randomActions)
            yield return (action.ActionName, async mewkin => await mewkin.PlayRandomActionData([action], null, mewkin.DestroyToken));
        foreach (var reaction in known.TapActionData!.DataList)
            yield return Play(reaction.MainSequence);
        foreach (var clothes in ServerDataManager.I.CharaModel.GetAll().Where(static clothes => clothes.IsMotionModel))
            yield return (clothes.MotionAssetName, mewkin => PlayPart(mewkin, clothes));
        for (var temper = 1; known.ProfileData.GetIdleSequence(temper) is { } sequence; temper++)
            yield return Play(sequence);

        static (string, Func<PlayerMewkin, Task>) Play(Sequence sequence)
            => (sequence.Name, async mewkin => await mewkin.PlaySequence(sequence, 0f));
    }

    static async Task PlayPart(PlayerMewkin mewkin, CharaModel clothes)
    {
        var set = new CharaModelSet();
        foreach (var piece in CharaModel.GetBySeriesId(clothes.CharaModelSeriesId))
            set.Wear(piece.Type, piece.CharaModelId);
        var characters = ServiceLocator<ICharaManager>.Instance;
        await TaskSteps.Await(mewkin, characters.ChangeCharaModel(mewkin, set, mewkin.Data.SkinId), mewkin.DestroyToken);
        await clothes.LoadUniqueClothesActionData();
        await mewkin.PlayRandomActionData([clothes.UniqueClothesActionData], null, mewkin.DestroyToken);
    }

    static IEnumerator Perform(PlayerMewkin mewkin, (string Name, Func<PlayerMewkin, Task> Play)[] acts, Label title)
    {
        var stage = FieldManager.I.Path.GetNearFreePoint(CameraManager.I.Control.LookAtPosition, false);
        while (true)
            foreach (var (name, play) in acts)
            {
                title.Text = name;
                mewkin.ForceEndRandomAction();
                mewkin.Reset(isNeedWarp: false);
                mewkin.SetMovePoint(stage, true);
                mewkin.ApplyPositionByMovePoint();
                mewkin.MoveControl.RotationToPosition(CameraManager.I.Control.CachedTransform.Position);
                var played = play(mewkin);
                foreach (var second in AppSettings.Get("TAPS", "").Split(',', StringSplitOptions.RemoveEmptyEntries))
                    mewkin.CallWaitForSeconds(
                        float.Parse(second, System.Globalization.CultureInfo.InvariantCulture), mewkin.TappedWhileRandomAction);
                yield return new WaitUntil(() => played.IsCompleted);
                yield return new WaitSeconds(0.8f);
            }
    }
}
