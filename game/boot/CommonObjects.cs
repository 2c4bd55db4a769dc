/*
 * Holds the objects common to all scenes and ties the interface to the network's events. The boot
 * scene first awaits DestroyProcess on the last instance, then a frame, and only then calls Create
 * and CreateObjects. The rest adjusts the light for models in screens, and does nothing when that
 * light is gone.
 */
using Engine.Rendering;
using Vorneth.AssetBundles;

namespace Mewkin2;

/// <summary>What every scene of a run shares, from the boot to the next return to the title: interface, network, sound, data.</summary>
public sealed class CommonObjects : Singleton<CommonObjects>, ITitleReturn
{
    public const string AssetPath = "Common/Common";

    /// <summary>Lights the models that stand in screens.</summary>
    public Light? UILight;

    /// <summary>
    /// Kept so that the very same handlers can be removed later, even if the interface is gone by
    /// then.
    /// </summary>
    NetworkManager.LoadingScope.BeginRequest? onBeginAPIRequest;
    NetworkManager.LoadingScope.EndRequest? onEndAPIRequest;
    Quaternion uiLightLocalRotation;

    public static CommonObjects Create() => Assets.Load<Template>(AssetPath).Instantiate<CommonObjects>();

    protected override void Init() => ServiceLocator<ITitleReturn>.Provide(this);

    void ITitleReturn.ReturnTitle() => AppGameScene.ReturnTitle();

    public async Task CreateObjects()
    {
        ServerDataManager.Create(Transform);
        await Wait.NextFrame(DestroyToken);
        Connect(CommonUI.I);
        // Read before any screen turns the light, since ResetEulerAngleUILight goes back to this.
        if (HasLight())
            uiLightLocalRotation = UILight.Transform.LocalRotation;
    }

    /// <summary>The interface shows that requests run, and asks the player what to do when one fails.</summary>
    void Connect(CommonUI ui)
    {
        (onBeginAPIRequest, onEndAPIRequest) = (ui.OnBeginAPIRequest, ui.OnEndAPIRequest);
        NetworkManager.LoadingScope.OnBeginRequest += onBeginAPIRequest;
        NetworkManager.LoadingScope.OnEndRequest += onEndAPIRequest;
        NetworkManager.OnError += ui.OnAPIError;
        ui.GiveUpMove = UIAccountRegister.StayHere;
    }

    /// <summary>
    /// Runs from DestroyProcess and again from OnRelease; removing a handler that is no longer
    /// there does nothing.
    /// </summary>
    void Disconnect()
    {
        NetworkManager.LoadingScope.OnBeginRequest -= onBeginAPIRequest;
        NetworkManager.LoadingScope.OnEndRequest -= onEndAPIRequest;
        if (CommonUI.GetInstance() is { } ui)
            NetworkManager.OnError -= ui.OnAPIError;
    }

    /// <summary>
    /// The order matters: requests stop reaching the interface, then the bundles' abort is waited
    /// for, and the owner is destroyed last.
    /// </summary>
    public async Task DestroyProcess()
    {
        Disconnect();
        if (AssetBundleLoader.Initialized)
        {
            var abort = AssetBundleResources.Abort(unloadAll: true);
            await Wait.Until(() => abort.Completed);
        }
        Owner.Destroy();
    }

    protected override void OnRelease() => Disconnect();

    public void SetEnabledUILight(bool on)
    {
        if (HasLight())
            UILight.Enabled = on;
    }

    /// <param name="angles">In degrees.</param>
    public void SetEulerAngleUILight(Vector3 angles)
    {
        if (HasLight())
            UILight.Transform.LocalEuler = angles;
    }

    public void ResetEulerAngleUILight()
    {
        if (HasLight())
            UILight.Transform.LocalRotation = uiLightLocalRotation;
    }

    /// <summary>
    /// The attribute tells the compiler that UILight isn't null after a true result, so callers
    /// need no check of their own.
    /// </summary>
    [MemberNotNullWhen(true, nameof(UILight))]
    bool HasLight() => UILight.IsAlive();
}
