/*
 * Sorts the server's flat lists of decorations and facilities by park. The other constructors of
 * AreaParkInfo make blank entries or read the decorations from living parks, and leave the
 * facility lists null. UpdateParkInfo later swaps in a newer decoration list.
 */
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>What the server knows of a park: what stands there, and where.</summary>
public sealed class ParkInfo(int parkId, List<DecoPosition>? decoInfoList, List<UserFacilityPosition>? facilityInfoList)
{
    public int ParkId => parkId;
    public List<DecoPosition>? DecoInfoList { get; set; } = decoInfoList;
    public List<UserFacilityPosition>? FacilityInfoList => facilityInfoList;
}

/// <summary>What stands in the parks of an area.</summary>
public sealed class AreaParkInfo
{
    public ParkInfo[] ParkInfos { get; }

    public AreaParkInfo(DecoPosition[]? decos, UserFacilityPosition[]? facilities)
    {
        var infos = new List<ParkInfo>();
        foreach (var deco in decos ?? [])
            InfoOf(deco.PositionInfo.ParkId).DecoInfoList!
                .Add(new DecoPosition { UserDecoId = deco.UserDecoId, PositionInfo = deco.PositionInfo });
        // A facility can hold several positions; the first decides its park. One whose positions
        // are null or empty is left out.
        foreach (var facility in facilities ?? [])
            if (facility.PositionInfo is [var first, ..])
                InfoOf(first.ParkId).FacilityInfoList!
                    .Add(new UserFacilityPosition { UserFacilityId = facility.UserFacilityId, PositionInfo = facility.PositionInfo });
        ParkInfos = [.. infos];

        // Makes a park's entry when it is first mentioned: decorations in parks 2, 1, 2 give
        // entries 2, 1. A park with nothing in it gets none.
        ParkInfo InfoOf(int parkId)
        {
            if (infos.Find(info => info.ParkId == parkId) is { } known)
                return known;
            infos.Add(new ParkInfo(parkId, [], []));
            return infos[^1];
        }
    }

    /// <summary>For an area in which nothing stands.</summary>
    public AreaParkInfo(int parkCount) => ParkInfos = [.. Enumerable.Range(0, parkCount).Select(static _ => new ParkInfo(0, null, null))];

    /// <summary>As the parks are now.</summary>
    public AreaParkInfo(ParkControl[] parks)
        => ParkInfos = Array.ConvertAll(parks, static park => new ParkInfo(park.ParkId, park.GetDecoInfoList(), null));

    /// <summary>
    /// Takes over the given list itself and keeps the facilities. A park that isn't known is
    /// ignored.
    /// </summary>
    public void UpdateParkInfo(ParkInfo park)
    {
        if (Array.Find(ParkInfos, info => info.ParkId == park.ParkId) is { } known)
            known.DecoInfoList = park.DecoInfoList;
    }
}
