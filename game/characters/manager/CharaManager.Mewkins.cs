using System.Collections;
using Mewkin2.Net;

namespace Mewkin2;

// Mewkins that are put together from parts.
public sealed partial class CharaManager
{
    static readonly Vector3 Nowhere = new(0f, 1000f, 0f);

    public IEnumerator ReloadUserChara() => CreatePlayerMewkins(ServerDataManager.I.UserChara.GetAllCurrentArea());

    /// <summary>One after another, each on a free point, looking wherever it likes.</summary>
    public IEnumerator CreatePlayerMewkins(UserChara[] userCharas, Action<PlayerMewkin>? onCreateMewkin = null, Action? onComplete = null)
    {
        foreach (var userChara in userCharas)
            yield return CreatePlayerMewkin(userChara, FieldManager.I.Path.GetRandomFreePoint(), mewkin =>
            {
                mewkin.MoveControl.RandomRotation(false);
                onCreateMewkin?.Invoke(mewkin);
            });
        onComplete?.Invoke();
    }

    public IEnumerator CreatePlayerMewkin(IMewkinData? data, MovePoint? point, Action<PlayerMewkin>? onComplete = null)
        => TaskSteps.Run(() => CreatePlayerMewkinImpl(data as UserChara, point, onComplete));

    /// <summary>A broken record is logged, and whoever else is to come still does.</summary>
    async Task CreatePlayerMewkinImpl(UserChara? data, MovePoint? point, Action<PlayerMewkin>? onComplete)
    {
        if (data is null)
            return;
        // Until now it came to visit, and may be here.
        foreach (var visitor in GetAllNPCMewkin())
            if (visitor.CharaData?.CharaId == data.CharaId)
                visitor.GoForGood();
        var mewkin = Assemble<PlayerMewkin>($"pMewkin_{charas.Count}");
        try
        {
            mewkin.Data = data;
            mewkin.SetUp(point);
            if (point is null)
                mewkin.CachedTransform.Position = Nowhere;
            await Dress(mewkin, data.MergedCharaModelSet, data.SkinId);
            mewkin.ChangePersonalPauseClip(data.CharaUniqueProfile?.PersonalityId ?? 0);
        }
        catch (Exception error)
        {
            Faults.Report(error, this, $"making {data.Name} ({data.UserCharaId})");
        }
        if (!mewkin.IsAlive())
            return;
        Add(mewkin);
        playerMewkins.Add(mewkin);
        IconCache.Prepare(data);
        onComplete?.Invoke(mewkin);
    }

    T Assemble<T>(string name) where T : MewkinBase, new()
    {
        var root = Resource!.MewkinBaseTemplate.Instantiate(CachedTransform);
        root.Name = name;
        return root.Add<T>();
    }

    /// <summary>A new mannequin, or new clothes for one that there is.</summary>
    public IEnumerator CreateManekin(
        Chara chara, ManekinMewkin? model, Action<ManekinMewkin>? onComplete = null, int skinId = DefaultSkinId,
        CharaModelSet? modelSet = null)
    {
        yield return new WaitUntil(() => Resource is not null);
        var manekin = model.OrNull();
        if (manekin is null)
        {
            manekin = Assemble<ManekinMewkin>($"UIManekin{manekinMewkins.Count}");
            manekin.CachedTransform.Position = UniqueNPC.PositionStandby;
            manekin.SetUp(null);
        }
        (manekin.CharaData, manekin.SkinId) = (chara, skinId);
        yield return ChangeCharaModel(manekin, modelSet ?? chara.CharaModelSet, skinId);
        if (!manekin.IsAlive())
            yield break;
        CheckNullManekinAndAdd(manekin);
        onComplete?.Invoke(manekin);
    }

    void CheckNullManekinAndAdd(ManekinMewkin manekin)
    {
        manekinMewkins.RemoveAll(static other => !other.IsAlive());
        if (!manekinMewkins.Contains(manekin))
            manekinMewkins.Add(manekin);
    }

    /// <summary>Puts a copy of a character on a point.</summary>
    public T Create<T>(T template, MovePoint? point) where T : CharaBase
    {
        var chara = Utility.Instantiate(template, CachedTransform);
        chara.SetUp(point);
        Add(chara);
        return chara;
    }
}
