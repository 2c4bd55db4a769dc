/*
 * Sets the puzzle's screen up over the island and puts the island back afterwards. On creation it
 * stops the camera, limits taps, hides the characters, changes the header, loads the texts and
 * opens UIPuzzleTop. A game left in the save data closes the curtain before that. Destruction
 * undoes these steps, using the two holds kept in the fields.
 */
using Mewkin2.Net;
using Multilingual;

namespace Mewkin2;

/// <summary>The puzzle. The island holds still behind it, and nobody is there.</summary>
public sealed class PuzzleUIScene : FeatureScene
{
    public sealed class Parameter
    {
        /// <summary>The ticket that is chosen first.</summary>
        public PuzzlePass? SelectPuzzlePass;
    }

    static readonly Category[] texts = [Category.PuzzleUI];

    IDisposable? cameraStop;
    Holds.Hold? tapLimit;

    protected override async Task OnCreateSceneImpl()
    {
        // Held until the screen is open, so no touch comes in between.
        using var hold = CommonUI.KeepTouchesOff();
        cameraStop = CameraManager.I.Control.StopControl();
        tapLimit = InputManager.I.LimitTaps();
        ServiceLocator<ICharaManager>.Instance?.HideAllMewkin();
        Hud?.ChangeVisible(TransitionAnchor.Header);
        GameUI.I.Top.Header.ChangeVisible(UIGameTopHeader.ViewType.None);
        await LoadTexts();
        await OpenPuzzleUI(await CloseCurtain());
    }

    Task OpenPuzzleUI(PuzzleBg? background)
        => OpenScreen<UIPuzzleTop>(UIPuzzleTop.AssetPath, new UIPuzzleTop.Param
        {
            SelectPuzzlePass = (Param as Parameter)?.SelectPuzzlePass,
            PuzzleBgData = background,
        });

    /// <summary>Whoever goes on with a game that was left doesn't see the tickets first.</summary>
    /// <returns>None when no game was left.</returns>
    static async Task<PuzzleBg?> CloseCurtain()
    {
        // No save means no curtain and no background; the screen then opens with null.
        if (SaveData.Load<PuzzleSaveData>(PuzzleSaveData.Key) is not { } left)
            return null;
        var background = await ServiceLocator<IContentLoader>.Instance.LoadAsync<PuzzleBg>(PuzzleBg.AssetPath);
        await PuzzleCurtain.Close(left.SelectedPass.PuzzlePass, UILoadingAnimation.Type.Start, background);
        return background;
    }

    static async Task LoadTexts()
    {
        CommonUI.I.Loading.AddShowCount();
        try
        {
            await TextHolder.I.LoadAwaitable(texts, static _ => ReturnTitle());
        }
        finally
        {
            // Also after a failed load, or the loading sign would stay counted.
            CommonUI.I.Loading.SubShowCount();
        }
    }

    protected override async Task OnDestroySceneImpl()
    {
        TextHolder.I.Unload(texts);
        Hud?.ChangeVisible(TransitionAnchor.All);
        GameUI.I.Top.Header.ChangeVisible(UIGameTopHeader.ViewType.Coin);
        ServiceLocator<ICharaManager>.Instance?.ShowAllMewkin();
        // Waits whole seconds only, 1.7 gives 1, and not at all for infinity or NaN. Taps and
        // camera are given back after that.
        if (float.IsFinite(CharaBase.ShowScaleTime))
            await Wait.Seconds(MathF.Truncate(CharaBase.ShowScaleTime));
        tapLimit?.Dispose();
        cameraStop?.Dispose();
    }
}
