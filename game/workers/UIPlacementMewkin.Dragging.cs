using Engine.UI;
using Vorneth.CanvasUIExtension;
using SlotSpriteType = Mewkin2.AssignTargetSlotObject.SlotSpriteType;

namespace Mewkin2;

// While a Mewkin hangs from the finger: the deck makes room, and the places and those who have them look up.
public sealed partial class UIPlacementMewkin
{
    public enum PickupState
    {
        NoPickup = 0,
        BeginDrag = 1,
        PickupMewkin = 2,
        Drop = 3,
    }

    PickupState currentState;

    /// <summary>Of the line on the screen, while the deck was still there.</summary>
    float assignedLineY;

    /// <summary>For each place, how whoever has it greets the one above.</summary>
    Wave?[] waves = [];

    readonly WorkplaceLights lights = new();

    void OnPickMewkin(PlayerMewkin mewkin)
    {
        if (Target is null)
            lights.Begin(mewkin, FacilityManager.I.FacilityList.Where(house => IsAssignable(house, mewkin)));
        (currentState, assignedLineY) = (PickupState.PickupMewkin, Canvas.ToScreen(canAssignedLine, canAssignedLine.Position).Y);
        FacilityManager.I.StartSlotScaleAnimationAll();
        HideDeckDown();
        param?.OnPickMewkin?.Invoke();
    }

    UITransitionBase Deck => Owner.FindInParents<UIPlacement>(inactive: true)!.transition;

    void ShowDeckUp() => Deck.Show();
    void HideDeckDown() => Deck.Hide();

    /// <summary>The finger has lifted. Whatever follows, the deck is the player's again once the result is disposed.</summary>
    internal IDisposable BeginDrop()
    {
        lights.End();
        currentState = PickupState.Drop;
        FacilityManager.I.EndSlotScaleAnimationAll();
        FacilityManager.I.ChangeSlotSpriteAll(SlotSpriteType.Default);
        EndWaveHandAll();
        ShowDeckUp();
        param?.OnDropMewkin?.Invoke();
        return new Landing(this);
    }

    sealed class Landing(UIPlacementMewkin deck) : IDisposable
    {
        public void Dispose()
        {
            deck.currentState = PickupState.NoPickup;
            if (deck.IsAlive())
                deck.UpdateMainStageView();
        }
    }

    /// <summary>The place under the finger.</summary>
    internal int GetFacilitySlot(Vector2 finger)
        => Target is null
            ? -1
            : GetCollectSlotId(
                FacilityManager.I.GetIntersectRayAssignFacilitySlotIds(CameraManager.I.Main.ScreenPointToRay(finger)), finger);

    /// <summary>A free one rather than one that somebody has, and the nearest of those.</summary>
    int GetCollectSlotId(IEnumerable<int> slotIds, Vector2 position)
        => slotIds.OrderBy(slot => !string.IsNullOrEmpty(Slots[slot].AssignUserCharaId))
            .ThenBy(slot => Vector2.DistanceSquared(GetScreenPlace(Target!, slot), position)).Append(-1).First();

    /// <summary>Whoever is dropped high enough is meant for the house, if not for a certain place.</summary>
    int GetCanAssignedSlot(Vector2 finger)
        => GetFacilitySlot(finger) is >= 0 and var slot ? slot : finger.Y >= assignedLineY ? GetFreeSlot(Slots) : -1;

    static Vector2 GetScreenPlace(IAssignableFacilityControl place, int slot)
    {
        var goal = FacilityManager.I.GetAssignTargetSlotObject(slot)?.SlotSpritePosition ?? place.GetFullBounds().Center;
        return CameraManager.I.Main.OnScreen(goal);
    }

    static FacilityControl? GetFacilityByScreenPos(Vector2 finger)
        => FieldThings.WorkplaceOf(FieldThings.Find(CameraManager.I.Main.ScreenPointToRay(finger), CameraManager.Laycast3DLength, out _));

    /// <summary>Where no house has been chosen, the one that would get the Mewkin answers.</summary>
    internal void Hover(PlayerMewkin mewkin, Vector2 finger)
        => lights.Point(
            mewkin, Target is null && GetFacilityByScreenPos(finger) is { } house && IsAssignable(house, mewkin) ? house : null);

    internal void OnDragEnterAssignableSlot(PlayerMewkin mewkin, int slot)
    {
        if (FacilityManager.I.GetAssignTargetSlotObject(slot) is { } place)
        {
            place.ChangeSlotSprite(SlotSpriteType.DragCollision);
            if (House is { } house)
                lights.PointAtPlace(mewkin, house, slot, place.SlotSpritePosition);
        }
        StartWaveHand(slot);
    }

    internal void OnDragExitAssignableSlot(int slot)
    {
        FacilityManager.I.GetAssignTargetSlotObject(slot)?.ChangeSlotSprite(SlotSpriteType.Default);
        lights.EndPlace();
        EndWaveHand(slot);
    }

    /// <summary>At work there is no time for it.</summary>
    void StartWaveHand(int slot)
    {
        if (slot >= waves.Length || Target is not { IsWorking: false } || GetSlotMewkin(slot) is not { } mewkin)
            return;
        if (waves[slot] is not { } wave || wave.Mewkin != mewkin)
            waves[slot] = wave = new Wave(mewkin);
        wave.Begin();
    }

    void EndWaveHand(int slot)
    {
        if (slot < waves.Length)
            waves[slot]?.End();
    }

    void EndWaveHandAll()
    {
        foreach (var wave in waves)
            wave?.End();
    }

    /// <summary>Notices, waves for as long as it may, and comes to rest; never two of these at once.</summary>
    sealed class Wave(PlayerMewkin mewkin)
    {
        bool isWanted, isRunning;

        public PlayerMewkin Mewkin => mewkin;

        public void Begin()
        {
            isWanted = true;
            if (!isRunning)
                Run().Forget();
        }

        public void End() => isWanted = false;

        async Task Run()
        {
            if (ServiceLocator<ICharaManager>.Instance?.Resource?.SequencesWaveHand is not [var start, var loop, var end]
                || mewkin.Director is not { } director)
                return;
            isRunning = true;
            try
            {
                while (isWanted && mewkin.IsAlive())
                {
                    director.Play(start);
                    await Wait.Until(() => !director.IsPlaying, mewkin.DestroyToken);
                    director.Play(loop, Vorneth.Sequences.PlayerMode.Loop);
                    await Wait.Until(() => !isWanted, mewkin.DestroyToken);
                    director.Play(end);
                    await Wait.Until(() => !director.IsPlaying || isWanted, mewkin.DestroyToken);
                }
            }
            catch (OperationCanceledException)
            {
                // It has gone.
            }
            finally
            {
                isRunning = false;
            }
        }
    }
}
