using Mewkin2.Net;

namespace Mewkin2;

/// <summary>
/// Whoever becomes a friend of the player during the game comes down to the
/// island on balloons, as soon as somebody can watch.
/// </summary>
public sealed class Newcomers : Component
{
    /// <summary>The height from which they come.</summary>
    const float StartPosY = 6f;

    int known = -1;
    Task arrival = Task.CompletedTask;

    /// <summary>Somebody is in the air, and all look up.</summary>
    public static bool IsAnybodyComing
        => ServiceLocator<ICharaManager>.Instance?.GetAllPlayerMewkin().Any(static mewkin => mewkin.IsStateJoin) == true;

    static bool CanWatch => GameManager.IsValid && GameManager.I.CanShowPopup && !CommonUI.I.Shield.IsFilled
        && !GameUI.I.Stacker.IsProcessing && AppGameSceneManager.Instance is not { IsBusy: true } && !CameraManager.I.Control.IsControlStop
        && ServiceLocator<IGameHud>.Instance is not { IsWaitingStartLevelUp: true }
        // The experience may still be on its way to the gauge.
        && !ServerDataManager.I.LevelUpPopupDataManager.IsExistLevelUpData(PlayerArea.Id);

    protected override void OnUpdate()
    {
        var count = ServerDataManager.I.UserChara.Count;
        // Whoever comes after a farewell makes the number what it was.
        known = Math.Min(known, count);
        if (count == known || !arrival.IsCompleted || !CanWatch)
            return;
        known = count;
        arrival = Welcome(DestroyToken);
        arrival.Forget();
    }

    /// <summary>One after the other.</summary>
    async Task Welcome(CancellationToken token)
    {
        var characters = ServiceLocator<ICharaManager>.Instance;
        foreach (var record in ServerDataManager.I.UserChara.GetAllCurrentArea())
        {
            if (characters.GetPlayerMewkinById(record.UserCharaId) is not null)
                continue;
            await Wait.Until(static () => CanWatch, token);
            // The player has sailed on while the one before was in the air.
            if (record.AreaId != PlayerArea.Id)
                continue;
            PlayerMewkin? newcomer = null;
            await TaskSteps.Await((Component)characters, characters.CreatePlayerMewkin(record, null, mewkin => newcomer = mewkin), token);
            // Meanwhile the player may have set out for somewhere else.
            if (!CanWatch)
            {
                newcomer?.Hide(isImmediate: true);
                await Wait.Until(static () => CanWatch, token);
            }
            newcomer.OrNull()?.Show(isImmediate: true);
            newcomer.OrNull()?.StartJoin(new StateJoin.Param { StartPosY = StartPosY });
            await Wait.Until(() => !newcomer.IsAlive() || !newcomer.IsStateJoin, token);
        }
    }
}
