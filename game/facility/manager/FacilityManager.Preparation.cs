/*
 * Builds the current area's houses from the player's facility records and readies them in two
 * stages. Prepare creates the houses and loads their texts before it refreshes the icons, which
 * need a filled FacilityList. PrepareWork later sends the listed houses to work. In both loops an
 * error is reported and the next one follows, while a cancellation ends the loop.
 */
using System.Collections;
using Mewkin2.Net;
using Multilingual;

namespace Mewkin2;

// The island's houses, as the player's records know them.
public sealed partial class FacilityManager
{
    static readonly Category[] textCategory = [Category.FacilityAndExpedition];

    public IEnumerator Prepare()
    {
        yield return TaskSteps.Run(() => CreateCurrentAreaFacilities(DestroyToken));
        yield return TaskSteps.Run(static () => TextHolder.I.LoadAwaitable(textCategory));
        // Neither this nor the marker pool is waited for, so both may still be loading when
        // Prepare ends.
        LoadSequences().Forget();
        CreateAssignTargetObjects().Forget();
        UpdatePlacementAssignAlertIconAll();
        UpdateCanBuildingIconAll();
        InitAutoAssignHistory();
    }

    /// <summary>One after another. Whatever is wrong with one costs that one alone.</summary>
    public async Task CreateCurrentAreaFacilities(CancellationToken token)
    {
        // Must come before the loop, which fills the list anew; otherwise a second run would enter
        // records twice.
        ForgetOthersArea();
        var area = FieldManager.I.CurrentArea!;
        var positions = area.GetAllFacilityInfoList() ?? [];
        foreach (var record in ServerDataManager.I.UserFacility.GetAll())
        {
            if (record.AreaId != area.AreaId)
            {
                NoteOthersArea(record);
                continue;
            }
            // Stands before the search for a position, so finished creations are noted even for a
            // record that is then skipped.
            NoteEndedCreations(record);
            try
            {
                if (positions.Find(
                    position => position.UserFacilityId == record.UserFacilityId) is not { PositionInfo: { } places } position)
                    continue;
                // Farmland gets its whole position record. Any other house uses the first place
                // only, and an empty list puts up nothing.
                if (record.Facility.FacilityType == (int)FacilityType.Farmland)
                    await CreateFacilityGridAll(record, position, token);
                else if (places is [var place, ..])
                    await CreateFacility(new CreateFacilityParam(record, position, place), token);
            }
            catch (Exception error) when (error is not OperationCanceledException)
            {
                Faults.Report(error, this, $"putting up facility {record.FacilityId}");
            }
        }
        CheckWorkingFacilityOthersArea();
        // Reached only when the loop ran through; a cancellation leaves the flag as it was.
        IsCompleteCreateFacilities = true;
    }

    /// <summary>What was finished while the player was away.</summary>
    void NoteEndedCreations(IUserFacility record)
    {
        var now = ServerDataManager.I.Time.CurrentUnixTime;
        foreach (var creation in record.Creation)
            if (creation.CreationEndAt <= now)
                EndUserCreationIds.Add(creation.UserFacilityCreationId);
    }

    /// <summary>Once the Mewkins are there.</summary>
    public async Task PrepareWork(CancellationToken token)
    {
        // A copy, so houses may come and go during the awaits; one added meanwhile isn't reached.
        foreach (var facility in FacilityList.ToArray())
        {
            token.ThrowIfCancellationRequested();
            try
            {
                await facility.PrepareWork(isForce: false);
            }
            catch (Exception error) when (error is not OperationCanceledException)
            {
                Faults.Report(error, facility, "going to work");
            }
        }
        foreach (var place in trips)
            place.SetupState();
        ServiceLocator<IGameHud>.Instance?.UpdateMewkinAmount();
    }
}
