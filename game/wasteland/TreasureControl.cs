/*
 * Digs out a buried find on a single tap and shows what was in it, without the build screen in
 * between. OpenTreasure leads the whole course: it holds off touches and popups, brings the camera
 * close, loads the show and its character, asks the server, plays the removal and presents the
 * rewards. Its local End restores the display, the characters and the camera after success and
 * failure alike. TreasureRemovalDirection claims the character, stands it at npcPos, obeys the
 * timeline's calls and lets it go when the sequence ends.
 */
using Mewkin2.Net;
using Vorneth.Sequences;

namespace Mewkin2;

/// <summary>
/// Something buried that costs nothing but a tap. The camera comes close,
/// somebody digs it out, and everybody sees what was in it.
/// </summary>
public sealed class TreasureControl : DecoWasteland
{
    const float CameraDuration = 0.2f;

    protected override bool NeedUniqueNPC => false;

    protected override void OnTapActionImpl()
    {
        if (!IsBreakable)
            TellWhatIsInTheWay();
        else
            OpenTreasure().Forget();
    }

    public async Task OpenTreasure()
    {
        var (camera, hud, charas) = (CameraManager.I.Control, GameUI.I.Top, ServiceLocator<ICharaManager>.Instance);
        var (distance, place) = (camera.Distance, CachedTransform.Position);
        // The two holds end at different times: hold before the rewards, which need the player's
        // hands, and quiet only after the experience was shown, or in End after a failure.
        var (hold, quiet) = (CommonUI.KeepTouchesOff(), GameManager.KeepPopupsOff());
        var control = camera.StopControl();
        // Makes IsAnswering and TakesTool false, so a second tap can't start this again while it
        // runs. Only the catch block sets it back.
        CanOpenUI = false;
        hud.CloseItemCollecting();
        try
        {
            OpenPath(isForce: true);
            charas?.HideAllMewkin(static mewkin => mewkin is UniqueNPC { isFreeAction: false });
            // Started but not awaited yet, so that loading goes on during the camera's move; the
            // await below joins the two before the server is asked.
            var look = camera.MoveLookAtAndDistance(
                place, camera.MainMinDistance, CameraDuration, Ease.InOutQuad, autoXRotation: true,
                toPosOffsetY: GetFullBounds().Size.Y);
            await PreloadRemovalTemplate();
            // The character must exist before the removal starts, because StartInit only looks it
            // up and does without it when there is none.
            if (charas is not null && FindShow<TreasureRemovalDirection>() is { } show)
                await charas.GetUniqueNPCAndCreateIfNotExists(show.npcId, DestroyToken);
            await look;
            hud.ChangeVisible(TransitionAnchor.None);
            // Asked before anything is removed: a refusal throws here, and the catch block can put
            // everything back.
            var response = (WastelandRemoveResponse)await RequestRemovalApi(DestroyToken);
            await Wait.For(done => Removal(done, done));
            ReleaseRewards();
            hold?.Dispose();
            await WastelandGains.Present(GameUI.I.Stacker, response.Reward ?? [], () => End(isOpened: true));
        }
        catch
        {
            // Refused: it stays where it is, for another try.
            CanOpenUI = true;
            End(isOpened: false);
            throw;
        }
        finally
        {
            // After a success hold was released before the rewards already; this is for the ways
            // that threw earlier.
            hold?.Dispose();
        }

        void End(bool isOpened)
        {
            hud.ChangeVisible(TransitionAnchor.All);
            charas?.ShowAllMewkin();
            // Goes back to the distance read before the move, and hands control.Dispose to the
            // move as its callback instead of giving control back at once.
            _ = camera.MoveDistance(distance, CameraDuration, Ease.InOutQuad, control.Dispose, autoXRoattion: true);
            if (isOpened)
                CountExp().Forget();
            else
                quiet?.Dispose();
        }

        async Task CountExp()
        {
            // The using block lets popups in again also when showing the experience fails.
            using (quiet)
                await WastelandGains.ShowExp(place, default);
        }
    }
}

/// <summary>Somebody whom everyone knows comes to open it.</summary>
public sealed class TreasureRemovalDirection : WastelandRemovalDirection
{
    const int AimOrder = -10;

    /// <summary>Where it stands, and where it looks at the end.</summary>
    public Transform npcPos = null!;
    public int npcId = NPCID.VISITOR_5_ID;

    UniqueNPC? npc;
    IDisposable? claim;

    protected override void StartInit()
    {
        npc = ServiceLocator<ICharaManager>.Instance?.GetUniqueNPCById(npcId);
        // Done before base.StartInit, so the character is in place and bound as "npc" by the time
        // the base class sets up.
        if (npc is not null)
            Call(npc);
        base.StartInit();
    }

    void Call(UniqueNPC npc)
    {
        npc.ForceFree();
        // An existing claim is kept, as a second one would overwrite the first and leave it
        // undisposed.
        claim ??= npc.Claims.Take();
        npc.StopRandomWalk();
        npc.ForceEndRandomAction();
        npc.Show(isImmediate: true);
        npc.ShowToTransform(npcPos);
        RotateToCamera();
        if (Get<Director>() is { } director && npc.Owner.Find<BindingHolder>() is { } parts)
            director.BindingResolver.Set("npc", parts);
    }

    /// <summary>It goes on with its life from there.</summary>
    protected override void OnFinishSequence()
    {
        // Released before the check below, so the claim ends even if the character is gone by now.
        claim?.Dispose();
        claim = null;
        if (npc.OrNull() is not { } free)
            return;
        if (free.isFreeAction)
            free.SetMovePoint(FieldManager.I.Path.GetNearFreePoint(free.CachedTransform.Position, false, null), true);
        else
            free.GoHome();
    }

    public override void CallFunctionFromTimeline(string key, int value, int subValue)
    {
        base.CallFunctionFromTimeline(key, value, subValue);
        if (npc.OrNull() is null)
            return;
        switch (key)
        {
            case "StopCameraAim":
                // The timeline passes whole numbers in thousandths: 500 and 250 become 0.5 and
                // 0.25.
                StopCameraAim(value / 1000f, subValue / 1000f);
                break;
            case "RotateToCamera":
                RotateToCamera();
                break;
            case "StartAim":
                npc!.Model.AimStart(new LookAtFeature.Data(CameraManager.I.Control.CachedTransform), value / 1000f, AimOrder);
                break;
        }
    }

    void StopCameraAim(float turn, float aim)
    {
        npc!.Model.ForceAllAimEnd(aim);
        npc.CachedTransform.TurnTo(npcPos.Rotation, turn);
    }

    void RotateToCamera()
    {
        // Dropping the height keeps the character upright: with the camera at (3, 5, 4) and the
        // character at the origin, it looks along (3, 0, 4).
        var way = CameraManager.I.Control.CachedTransform.Position - npc!.CachedTransform.Position;
        npc.CachedTransform.Rotation = Angles.LookAlong(way with { Y = 0 });
    }
}
