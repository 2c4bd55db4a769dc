/*
 * Sends taps to the server and shows meanwhile what they earn. RequestTapApi takes the untold taps
 * of a find and Send posts them; a failed request goes into unheard, from which RepeatTaps, driven
 * by Update, sends it again. ThrowExp adds temporary experience under a key of hash and tap
 * number, and Send removes it by that hash once the request is over. Remove puts finds back for
 * reuse, so the same object can carry another hash after an await.
 */
using Mewkin2.Net;

namespace Mewkin2;

// What the taps bring: experience at once, a reward now and then, and the word to the server.
public sealed partial class FieldSpawnObjectController
{
    /// <summary>Begins the keys of all experience that finds have on its way.</summary>
    const string KeyPrefix = "FieldSpawn";

    const float RepeatDelay = 10f, CoinCountTime = 0.3f;
    /// <summary>
    /// The first sending isn't among them: with five repeats a request is tried six times before it
    /// is dropped.
    /// </summary>
    const int MostRepeats = 5;

    readonly List<string> expThrowingList = [];

    /// <summary>Taps that the server didn't answer, and how often they are told again.</summary>
    readonly Queue<(SpawnObjectTapRequest Taps, int Left)> unheard = [];

    bool isRequestTapApi;
    float repeatTime;

    public bool IsExistExpThrowing => expThrowingList.Count > 0;
    /// <summary>
    /// While the counts of a find differ, CreateSpawnObject holds back the next wave.
    /// </summary>
    public bool IsExistTappingObj => fieldSpawns.Exists(static spawn => spawn.AddTapCount != spawn.TapCount);

    static UIExpController Exp => GameUI.I.Top.UIExp;

    internal static void ForgetExp(string prefix)
    {
        if (GameUI.IsValid)
            Exp.RemoveTemporaryExp(prefix, isPrefix: true);
    }

    static void RefreshExp()
    {
        if (GameUI.IsValid)
            Exp.UpdateExp(isImmediate: true);
    }

    public void RequestTapApi(FieldSpawnObject? spawn, Action<FieldSpawnObject>? onComplete = null)
    {
        if (spawn is null || spawn.IsEnd || spawn.TapCount == spawn.AddTapCount)
            return;
        var taps = new SpawnObjectTapRequest
        {
            SpawnObjectInstanceId = spawn.Hash, SpawnObjectId = spawn.Data.SpawnObjectId, TapCount = spawn.AddTapCount - spawn.TapCount,
            StartTapAt = spawn.TapStartAt ?? spawn.TapEndAt, EndTapAt = spawn.TapEndAt, RewardAmount = spawn.Reward.Amount,
        };
        // Comes after the difference was taken, which it sets to zero, and before the request, so
        // that taps made meanwhile fall to the next one. With 5 told and 8 made, 3 are sent.
        spawn.OnStartTapApi();
        Send(taps, MostRepeats, () => onComplete?.Invoke(spawn)).Forget();
    }

    async Task Send(SpawnObjectTapRequest taps, int repeats, Action? onComplete)
    {
        isRequestTapApi = true;
        var isHeard = false;
        try
        {
            // A null answer counts as a failure, just like an exception.
            isHeard = await ServiceLocator<INetworkManager>.Instance.RequestAwaitable(
                new SpawnObjectTapApi { IgnoreError = true, Param = taps }, isSheild: false) is not null;
        }
        catch (Exception error)
        {
            Faults.Warn($"taps weren't heard: {error.Message}");
        }
        isRequestTapApi = false;
        if (isHeard)
        {
            onComplete?.Invoke();
        }
        else if (repeats > 0)
        {
            unheard.Enqueue((taps, repeats - 1));
            // One timer serves the whole queue, so a new failure puts off those already waiting.
            repeatTime = RepeatDelay;
        }
        ForgetExp(FieldSpawnObject.KeyOf(taps.SpawnObjectInstanceId));
        RefreshExp();
    }

    void RepeatTaps()
    {
        // The order matters: the timer runs down only while something is queued and no request is
        // under way. A repeat that succeeds doesn't wind it up again, so the next in the queue
        // follows without another ten seconds.
        if (unheard.Count == 0 || isRequestTapApi || (repeatTime -= Time.deltaTime) > 0f)
            return;
        var (taps, left) = unheard.Dequeue();
        Send(taps, left, null).Forget();
    }

    /// <summary>The gauge shows it until the server has counted it.</summary>
    public void ThrowExp(FieldSpawnObject obj)
    {
        if (GameUI.IsValid)
            ThrowExp(obj, obj.AddTapCount).Forget();
    }

    async Task ThrowExp(FieldSpawnObject obj, int count)
    {
        // Hash and count are fixed before the await, as the find may be tapped again or begin anew
        // during the animation.
        var hash = obj.Hash;
        var key = FieldSpawnObject.KeyOf(hash, count);
        expThrowingList.Add(key);
        try
        {
            await GameUI.I.Top.ItemInventory.ShowExp(new UIItemInventory.ShowExpParam(obj.CachedTransform.Position, 1)
            {
                IsForce = true, ScreenOffset = obj.ExpShowOffset, AnimationType = UIItemCollectIconAnimation.AnimationType.Bound,
            }, manager.DestroyToken);
            // Another hash means the object is a new find by now, and a TapCount that has reached
            // this tap means it was already sent. In both cases the gauge must not add it any
            // more.
            if (obj.Hash == hash && obj.TapCount < count)
            {
                Exp.AddTemporaryExp(key, (uint)obj.Data.ExpPerTap);
                RefreshExp();
            }
        }
        finally
        {
            // Runs after a cancellation too; a key left behind would keep Remove from refreshing
            // the gauge.
            expThrowingList.Remove(key);
        }
    }

    public void IfNeedThrowItem(FieldSpawnObject obj)
    {
        // Reward is read only after enough taps, since the first reading draws it. The flag lets
        // Tap and Remove both ask, yet throws one reward per life.
        if (obj.AddTapCount < obj.Data.TapCountForReward || obj.IsThrowedReward || obj.Reward.Amount < 1 || !GameUI.IsValid)
            return;
        obj.IsThrowedReward = true;
        ThrowReward(obj.Reward, obj.CachedTransform.Position).Forget();
    }

    static async Task ThrowReward(Reward reward, Vector3 from)
    {
        var (top, isCoin) = (GameUI.I.Top, reward.Type == ItemCategory.Coin);
        // Set before the icon loads, so the header holds its number until the flying coin has
        // arrived and the callback counts it up.
        if (isCoin)
            top.Header.IsDisableUpdateCoinAmount = true;
        top.ItemInventory.Show(new UIItemCollectIcon.ShowParam(reward.Type)
        {
            IconSprite = await reward.LoadIconAsync(), WorldPosition = from, Target = reward.GetThrowTarget(),
            TrailType = reward.GetTrailType(),
            AnimationType = UIItemCollectIconAnimation.AnimationType.Bound,
            PostAnimCallback = _ =>
            {
                if (!isCoin)
                    return;
                top.Header.IsDisableUpdateCoinAmount = false;
                top.Header.UpdateCoinNum(isAnimation: true, CoinCountTime);
            },
        });
    }

    public void Remove(FieldSpawnObject obj)
    {
        // A second call ends here. Otherwise the object would stand in waiting twice and could be
        // given out as two finds at once.
        if (!fieldSpawns.Remove(obj))
            return;
        waiting.Add(obj);
        if (fieldSpawns.Count > 0)
            return;
        ForgetExp(KeyPrefix);
        if (!IsExistExpThrowing)
            RefreshExp();
    }
}
