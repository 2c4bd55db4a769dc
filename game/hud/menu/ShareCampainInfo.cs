using Engine.Rendering;

namespace Mewkin2;

/// <summary>The picture of the campaign that asks players for photographs just now.</summary>
public sealed class ShareCampainInfo
{
    string m_CpImagePass = "";
    Task loading = Task.CompletedTask;

    public bool IsCampain => m_CpImagePass.Length > 0;

    /// <summary>Looks once whether there is one.</summary>
    public Task Init(Action<Sprite> onSuccess, Action? onError = null)
    {
        m_CpImagePass = ServerDataManager.I.UserCameraSummary.CampaignAssetPass ?? "";
        return loading = IsCampain ? Load(onSuccess, onError) : Task.CompletedTask;
    }

    async Task Load(Action<Sprite> onSuccess, Action? onError)
    {
        try
        {
            onSuccess(await ServiceLocator<IContentLoader>.Instance.LoadAsync<Sprite>(m_CpImagePass));
        }
        catch (Exception error)
        {
            Faults.Warn($"the campaign's picture is missing: {error.Message}");
            onError?.Invoke();
        }
    }

    public Task WaitLoading() => loading;
}
