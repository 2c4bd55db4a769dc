namespace Mewkin2;

// What they meet at. It comes out of nowhere, and disappears with the first who leaves.
public sealed partial class StateCommunication
{
    const int Id_Common_Dec = 9000;

    static readonly List<DecoGrid> free = [];

    /// <summary>What there is of each kind waits before anybody meets.</summary>
    internal static void PrepareGatherings()
    {
        foreach (var decoId in (int[])[Id_Common_Dec, .. DecoManager.I.SpecialGatherings.Select(static kind => kind.DecoId)])
            DecoManager.I.PrepareGatherings(decoId).Forget();
    }

    /// <summary>None where there is no room.</summary>
    CommunicationControl? PutUpGathering(int decoId)
    {
        // While a feature has cleared the field, nothing comes up in its midst.
        if (!Owner.IsShow || FieldManager.Here is not { } area || FindPlace(area, decoId) is not var (park, cell, direction))
            return null;
        var gathering = DecoManager.I.PutUpGathering(park, decoId, cell.Point, direction);
        // Whoever came to play would take the friend's place.
        gathering.Playable?.inviter.IsEnableInvite = false;
        gathering.PlayBuildAnimation();
        return gathering;
    }

    int? ChooseKind()
    {
        if (GlobalRandom.Range(0f, Parameter!.SpecialActionPercent + Parameter.CommonActionPercent) >= Parameter.SpecialActionPercent)
            return Id_Common_Dec;
        var special = DecoManager.I.SpecialGatherings;
        return special.Count == 0 ? null : special[GlobalRandom.Range(0, special.Count)].DecoId;
    }

    /// <summary>Where the player sees both of them and what is between them, if there is such a place.</summary>
    (ParkControl Park, DecoGrid Cell, DecoManager.DirectionType Direction)? FindPlace(AreaControl area, int decoId)
    {
        var isTurned = GlobalRandom.Range(0, 2) == 1;
        return FindPlace(area, decoId, isTurned ? DecoManager.DirectionType.Backward : DecoManager.DirectionType.Forward)
            ?? FindPlace(area, decoId, isTurned ? DecoManager.DirectionType.Left : DecoManager.DirectionType.Right);
    }

    (ParkControl Park, DecoGrid Cell, DecoManager.DirectionType Direction)? FindPlace(
        AreaControl area, int decoId, DecoManager.DirectionType direction)
    {
        var (here, least) = (Owner.CachedTransform.Position, float.MaxValue);
        (ParkControl, DecoGrid, DecoManager.DirectionType)? nearest = null;
        foreach (var park in area.GetParkAll())
        {
            var wanted = DecoManager.I.GetGatheringDummy(decoId, park, direction);
            park.Grid.AddFreeGrids(wanted, free);
            wanted.EditParam.LeavePark();
            foreach (var cell in free)
                if (Vector3.Distance(cell.WorldPos, here) is var distance && distance < least
                    && CanPutGrid(park, cell.Point, DecoManager.GetDecoSize(decoId, (int)direction * 90)))
                    (nearest, least) = ((park, cell, direction), distance);
            free.Clear();
        }
        return nearest;
    }

    /// <summary>
    /// Neither others who have met nor finds are in the way, nor whoever has something else in mind there, be it the player.
    /// </summary>
    bool CanPutGrid(ParkControl park, Vector2Int start, Vector2Int size)
    {
        if (DecoManager.I.MoveControl.IsOver(park, start, size))
            return false;
        for (var y = start.Y; y < start.Y + size.Y; y++)
            for (var x = start.X; x < start.X + size.X; x++)
                if (park.Grid[x, y] is not { UseDeco: null } cell || IsSomebodyAt(cell.WorldPos)
                    || FieldManager.I.SpawnObjectController?.GetSpawnObject(new Vector2Int(x, y), park.ParkId) is not null)
                    return false;
        return true;
    }

    bool IsSomebodyAt(Vector3 place)
    {
        foreach (var other in ServiceLocator<ICharaManager>.Instance.Mewkins)
            if (other != Owner && other.IsShow && Utility.InDistance(other.CachedTransform.Position, place, DecoGridControl.DefaultGridSize))
                return true;
        return false;
    }

    void TakeDown(CommunicationControl deco)
    {
        if (!isSafeEnd)
            deco.Abort(needWarp: false);
        if (Owner.IsShow)
            ServiceLocator<IFieldEffects>.Instance?.PlayOneShot(IFieldEffects.MewkinWarp, deco.CachedTransform.Position);
        foreach (var slot in deco.Playable?.slotInfos ?? [])
            slot.PlayingMewkin?.StateCommunication?.Forget();
        Forget();
        DecoManager.I.TakeDown(deco);
    }

    /// <summary>Soon others meet there.</summary>
    void Forget() => (Parameter!.Deco, Parameter.SlotInfo) = (null, null);
}
