/*
 * Sets the field up for the lottery and takes it down again. Creation starts the music, clears the
 * field around the keeper, loads the texts, turns the camera to him and only then opens the top
 * screen. Destruction gives back texts, sound, field, header and camera. In between, the scene
 * lends the drum template to the result screen, which places its own instance.
 */
using Multilingual;

namespace Mewkin2;

/// <summary>The lottery: only its keeper is left on the field, and where he stands the drum is rolled in.</summary>
public sealed class LotteryUIScene : FeatureScene
{
    public sealed class Parameter;

    public const int KeeperId = Mewkin2.NPCID.VISITOR_3_ID;
    const int BGM_ID = Mewkin2.BGM_ID.Facility_ToyStore;
    const string DirectionAssetPath = "event/evn_0010_1";

    static readonly Category[] texts = [Category.LotteryUI];

    ClearedField? field;
    Interlude? music;
    /// <summary>
    /// Holds the task and not its result, so a caller that comes during loading shares the same
    /// load. A finished task with a null result is replaced at the next call.
    /// </summary>
    Task<Template?>? direction;

    static UniqueNPC? StandNPC => ServiceLocator<ICharaManager>.Instance?.GetUniqueNPCById(KeeperId);
    static LotteryMewkinAIController? StandNPCAI => StandNPC?.UniqueAI as LotteryMewkinAIController;

    protected override async Task OnCreateSceneImpl()
    {
        SoundManager.GetInstance()?.MixerControl.TransitionTo(AudioMixerControl.MixerType.FullScreenUI, 1f);
        music = SoundManager.GetInstance()?.BGM.Bring(BGM_ID, AudioBGMController.OneAfterTheOther);
        // Whoever is here needn't be told any more where tickets are used.
        ServiceLocator<ITutorials>.Instance?.ReadFeatureTutorial(FeatureTutorialType.LotteryTicket);
        field = await ClearedField.For(UILotteryTop.AssetPath, KeeperId);
        Hud?.ChangeVisible(TransitionAnchor.None);
        await TextHolder.I.LoadAwaitable(texts, static _ => ReturnTitle());
        // Comes after the texts and the cleared field, and before the screen opens.
        CameraManager.I.Control.StartLotteryView(new CameraControlStateLotteryView.Param(StandNPC));
        await OpenScreen<UILotteryTop>(UILotteryTop.AssetPath, new AppUIStackerDefaultParam { isForegroundTopUI = true });
        StandNPCAI?.OpenUI();
    }

    /// <summary>The drum, loaded once for all draws. None when it can't be had; the next draw tries again.</summary>
    public Task<Template?> LoadLotteryExecDirection()
        => direction is null or { IsCompletedSuccessfully: true, Result: null } ? direction = Load() : direction;

    static async Task<Template?> Load()
    {
        try
        {
            return await ServiceLocator<IContentLoader>.Instance.LoadAsync<Template>(DirectionAssetPath);
        }
        catch (Exception error)
        {
            error.Report("the lottery goes on without its drum");
            // Null instead of an exception lets LoadLotteryExecDirection recognise the failure and
            // load anew.
            return null;
        }
    }

    protected override Task OnDestroySceneImpl()
    {
        TextHolder.I.Unload(texts);
        SoundManager.GetInstance()?.MixerControl.TransitionToPrev(1f);
        // Music and field are null until creation has reached them, hence the null checks.
        music?.Dispose();
        field?.Dispose();
        StandNPCAI?.CloseUI();
        Hud?.ChangeVisible(TransitionAnchor.All);
        GameUI.I.Top.Header.ChangeVisible(UIGameTopHeader.ViewType.Coin);
        CameraManager.I.Control.SetDefaultState();
        return Task.CompletedTask;
    }
}
