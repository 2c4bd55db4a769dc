/*
 * Opens the river once the rock that bars it is gone. UniqueWasteland.Init either finds the rock
 * and hooks OnBeginRemoval and OnFinish to its removal show, or finds it gone already and calls
 * OnFinish(false) at once. Both ways lead to OpenRiver, which fills the bed, wets the ground,
 * starts the sounds and destroys this scenery; a fresh removal opens the dialog before that. Its
 * task is published as News, which Wasteland.RemovalDirection waits for before it shows the
 * rewards.
 */
using Engine.Rendering;

namespace Mewkin2;

/// <summary>A rock that keeps a river from running. Without it the bed fills, and the island has a sound more.</summary>
public sealed class LargeRock : UniqueWasteland
{
    const string RiverObjectRootPath = "Terrain/ef_ter_0101_rever_set/river_set", FieldModelRootPath = "Terrain/mdl_ter_0101";
    const string RemovalCompleteDialogPath = "UI/Wasteland/OpenRiverDialog";
    const float SequenceFinishOffsetTime = -0.2f;

    /// <summary>Materials of the ground that look different once they are wet.</summary>
    static readonly string[] FieldMaterialPaths = ["mat_ter_0101_soil02"];

    /// <summary>What takes their place, in their order.</summary>
    public Material[] changeFieldMaterials = [];
    public SceneObject? riverSoundObject;
    public AmbiencePlayer[] riverSoundPlayers = [];
    public SceneObject[] disableOnRemoveObjects = [];

    Holds.Hold? hold;

    public override bool IsControlLevelup => true;

    public override void Init()
    {
        base.Init();
        // A sequence of 5 seconds gives a SequenceTime of 4.8.
        if (Direction is { sequence: { } sequence } direction)
            direction.SequenceTime = sequence.Duration + SequenceFinishOffsetTime;
    }

    protected override void OnBeginRemoval() => hold = CommonUI.KeepTouchesOff();

    protected override void OnFinish(bool isBreak)
    {
        // Kept in News before it is let go, since the wasteland reads News right after the show to
        // learn whether it must wait.
        News = OpenRiver(isBreak);
        News.Forget();
    }

    async Task OpenRiver(bool isBreak)
    {
        var area = FieldManager.I.CurrentArea!;
        UIRemovalUniqueWastelandDialog? news = null;
        try
        {
            if (isBreak)
            {
                StoreReviewUtil.AchieveCondition(StoreReviewUtil.Conditions.RemoveLargeRock);
                news = await Tell();
            }
        }
        finally
        {
            // In the finally block, so the river fills and touches come back also when the dialog
            // can't be opened; the error still travels on through News.
            Fill(area.Owner);
            hold?.Dispose();
            area.RemoveUniqueWasteland(this);
            Owner.Destroy();
        }
        // Keeps News open until the dialog is gone. Without a dialog the condition holds at once.
        await Wait.Until(() => news is null or { IsGone: true });
    }

    /// <summary>Ends when the player sees the news.</summary>
    static async Task<UIRemovalUniqueWastelandDialog> Tell()
    {
        SoundEffects.Play(SE_ID.UI_LargeRockBreakPopup);
        return await GameUI.I.Stacker.Open<UIRemovalUniqueWastelandDialog>(
            RemovalCompleteDialogPath, new UIRemovalUniqueWastelandDialog.Param());
    }

    void Fill(SceneObject area)
    {
        foreach (var water in area.FindPath(RiverObjectRootPath)?.Transform.Children ?? [])
            water.Owner.SetActive(true);
        foreach (var part in area.FindPath(FieldModelRootPath)?.Transform.Children ?? [])
            if (part.Owner.Get<MeshRenderer>() is { } renderer)
                renderer.SetMaterials([.. renderer.SharedMaterials.Select(Wet)]);
        riverSoundObject?.SetActive(true);
        foreach (var sound in riverSoundPlayers)
            Play(sound).Forget();
        foreach (var thing in disableOnRemoveObjects)
            thing.SetActive(false);
    }

    Material? Wet(Material? material)
    {
        // The index in FieldMaterialPaths is also the index in changeFieldMaterials: a name
        // containing "mat_ter_0101_soil02" gives 0 and takes the first replacement. No match gives
        // -1, for which ElementAtOrDefault returns null, so the material stays as it is; a list
        // that is too short has the same effect.
        var number = material is null
            ? -1
            : Array.FindIndex(FieldMaterialPaths, name => material.Name.Contains(name, StringComparison.Ordinal));
        return changeFieldMaterials.ElementAtOrDefault(number) ?? material;
    }

    /// <summary>Nobody waits for a sound.</summary>
    static async Task Play(AmbiencePlayer sound)
    {
        await Wait.Until(() => sound.IsGone || sound.IsValid);
        if (!sound.IsGone)
            sound.Play();
    }
}
