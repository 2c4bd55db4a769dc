/*
 * Clears the island for the puzzle screen and puts it back afterwards. Creation stops the camera,
 * limits taps, hides the mewkin and the header, then loads the texts and opens the screen;
 * destruction has to undo each of these.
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

    /// <summary>
    /// Loading and unloading share this list, so that the same categories are released.
    /// </summary>
    static readonly Category[] texts = [Category.PuzzleUI];

    IDisposable? cameraStop;

    protected override async Task OnCreateSceneImpl()
    {
        // Held until the method ends, also when it ends with an exception.
        using var hold = CommonUI.KeepTouchesOff();
        cameraStop = CameraManager.I.Control.StopControl();
        InputManager.I.IsLimitTapObject = true;
        ServiceLocator<ICharaManager>.Instance?.HideAllMewkin();
        Hud?.ChangeVisible(TransitionAnchor.Header);
        GameUI.I.Top.Header.ChangeVisible(UIGameTopHeader.ViewType.None);
        await LoadTexts();
        // Whoever goes on with a game that was left waits for its picture here, and not twice.
        var background = SaveData.HasData(PuzzleSaveData.Key) ? await ServiceLocator<IContentLoader>.Instance.LoadAsync<PuzzleBg>(PuzzleBg.AssetPath) : null;
        // Without a Parameter no ticket is chosen first, and without a saved game the background
        // is null.
        await OpenScreen<UIPuzzleTop>(UIPuzzleTop.AssetPath, new UIPuzzleTop.Param { SelectPuzzlePass = (Param as Parameter)?.SelectPuzzlePass, PuzzleBgData = background });
    }

    static async Task LoadTexts()
    {
        // A count, not a switch: the finally takes it back even when loading throws.
        CommonUI.I.Loading.AddShowCount();
        try
        {
            await TextHolder.I.LoadAwaitable(texts, static _ => ReturnTitle());
        }
        finally
        {
            CommonUI.I.Loading.SubShowCount();
        }
    }

    protected override async Task OnDestroySceneImpl()
    {
        TextHolder.I.Unload(texts);
        Hud?.ChangeVisible(TransitionAnchor.All);
        GameUI.I.Top.Header.ChangeVisible(UIGameTopHeader.ViewType.Coin);
        ServiceLocator<ICharaManager>.Instance?.ShowAllMewkin();
        // An endless time is not waited for, and fractions are dropped: 1.8 waits 1 second. Taps
        // and camera are released only afterwards.
        if (float.IsFinite(CharaBase.ShowScaleTime))
            await Wait.Seconds(MathF.Truncate(CharaBase.ShowScaleTime));
        InputManager.I.IsLimitTapObject = false;
        cameraStop?.Dispose();
    }
}
