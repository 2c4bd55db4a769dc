using System.Collections;
using System.Numerics;
using Mewkin2.Net;
using Server;
using Vorneth;
using Vorneth.Sequences;

namespace App.Shows;

/// <summary>The Mewkins that the game's tables know, made by the game's own character manager.</summary>
static class CharactersShow
{
    sealed class MountedContent : IContentLoader
    {
        public async IFuture<T> LoadAsync<T>(string path) where T : Asset => await Assets.LoadAsync<T>(path);
    }

    [Show("mewkins")]
    static void Front() => LineUp(180f);

    [Show("mewkins-back")]
    static void Back() => LineUp(0f);

    [Show("mewkins-side")]
    static void Side() => LineUp(90f);

    /// <summary>Each shows one of the gestures that all of them know.</summary>
    [Show("gestures")]
    static void Gesture() => LineUp(180f, static (mewkin, i) =>
    {
        var known = ServiceLocator<ICharaManager>.Instance.Resource!;
        Sequence[] gestures =
        [
            known.SequenceWaveHand!, known.SequenceHappyJump!, known.SequenceRogerStanding!, known.SequenceClapHands!,
            .. known.MewkinAppearExteriorSequences,
        ];
        mewkin.Director!.Play(gestures[i % gestures.Length], PlayerMode.Loop);
    });

    static void LineUp(float yaw, Action<PlayerMewkin, int>? then = null)
    {
        LocalContent.Mount();
        IslandShow.AddSun();
        IslandShow.AddCamera(new Vector3(0, 7.6f, -10.6f), new Vector3(0, 0.2f, 0.45f)).FieldOfView = 24;
        var ground = Assets.Load<Template>("terrain/mdl_ter_0101").Instantiate().Transform;
        ground.Position = new Vector3(-0.1f, -1.15f, -1f);
        Invite(static _ => null, (mewkin, i) =>
        {
            mewkin.CachedTransform.Position = new Vector3(i % 5 * 1.02f - 2.04f, 0, i / 5 * 1.5f - 2.2f);
            mewkin.CachedTransform.LocalEuler = new Vector3(0, yaw + (i * 37 % 5 - 2) * 6f, 0);
            then?.Invoke(mewkin, i);
        });
    }

    /// <summary>The island as the game sets it up, with all of them living there.</summary>
    [Show("island-life")]
    static void Live()
    {
        CameraShows.Open();
        SampleIsland.WaitFor(() => GameManager.I.IsGameStart);
        CameraManager.I.Control.Distance = 15;
    }

    /// <summary>Makes all Mewkins of the tables; each is handed over once it is dressed.</summary>
    static void Invite(Func<PathControl?, MovePoint?> choosePlace, Action<PlayerMewkin, int> settle)
    {
        if (ServiceLocator<IContentLoader>.Instance is null)
            ServiceLocator<IContentLoader>.Bind(new MountedContent());
        var mewkins = AdoptAll(
            ServerDataManager.IsValid ? ServerDataManager.I : ServerDataManager.Create(new SceneObject("data").Transform));
        var manager = new SceneObject("characters").Add<CharaManager>();
        manager.StartRoutine(Make(manager, mewkins, choosePlace, settle));
    }

    /// <summary>Those who come with the player's levels; others are called from the shop.</summary>
    const int FirstFriend = 1000, FirstNewcomer = 1020;

    /// <summary>Everybody who comes to the island by itself belongs to the player.</summary>
    /// <param name="data">Gets the tables.</param>
    /// <param name="isNewcomers">Those instead who are called from the shop.</param>
    public static UserChara[] AdoptAll(ServerDataManager data, bool isNewcomers = false)
    {
        var tables = new GameTables();
        data.CharaSkin.Save(tables.Fixed.CharaSkin);
        data.CharaModel.Save(tables.Fixed.CharaModel);
        data.Chara.Save(tables.Master.Chara);
        return [.. ((MewkinRow[])tables.Master.Chara!)
            .Where(chara => chara.CharaId >= FirstFriend && chara.CharaId >= FirstNewcomer == isNewcomers).Select(Adopt)];
    }

    static UserChara Adopt(MewkinRow chara) => new()
    {
        UserCharaId = $"{chara.CharaId}", CharaId = chara.CharaId, Chara = chara, Name = chara.Name, AreaId = chara.AreaId,
        SkinId = chara.SelectSkinId(),
        CharaModelSet = chara.CharaModelSet, CharaUniqueProfile = new CharaUniqueProfile { PersonalityId = chara.PersonalityId },
        Phrase = chara.Phrase, Params = chara.Params, LimitParams = chara.LimitParams, MeetAt = new DateTime(2026, 4, 1),
    };

    static IEnumerator Make(
        CharaManager manager, UserChara[] mewkins, Func<PathControl?, MovePoint?> choosePlace, Action<PlayerMewkin, int> settle)
    {
        yield return manager.PrepareResources();
        for (var i = 0; i < mewkins.Length; i++)
            yield return manager.CreatePlayerMewkin(mewkins[i], choosePlace(FieldManager.GetInstance()?.Path), mewkin => settle(mewkin, i));
    }
}
