using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>The banner of one lottery, with the time that is left for it.</summary>
public sealed class UILotteryCaseTabButton : ScrollViewItemBase<UILotteryCaseTabButton.Data>
{
    public sealed class Data
    {
        public Lottery Lottery = null!;
        public Action<Lottery>? OnClick;
        public bool IsSelect;

        /// <summary>Refreshes the cell that shows it.</summary>
        public Action? OnUpdateTab;
    }

    /// <summary>One look of the tab.</summary>
    [Serializable]
    public sealed class CaseInfo
    {
        public ImageWithLoading caseImage = null!;
        public UIRemainingTimeText remainingTimeText = null!;

        /// <summary>The player hasn't looked at it yet.</summary>
        public SceneObject CheckMarkObj = null!;

        public CanvasGroup RootCanvas = null!;
    }

    const string IsShowFlagKey = "IsShow_LS_{0}";

    public CaseInfo onCaseInfo = new(), offCaseInfo = new();

    Data? data;
    string? currentImagePath;

    public override bool UpdateData(Data? data)
    {
        if ((this.data = data) is null)
            return false;
        data!.OnUpdateTab = UpdateTab;
        UpdateTab();
        return false;
    }

    void UpdateTab()
    {
        if (data is null || !this.IsAlive())
            return;
        SetVisible(onCaseInfo, data.IsSelect);
        SetVisible(offCaseInfo, !data.IsSelect);
        var info = data.IsSelect ? onCaseInfo : offCaseInfo;
        info.CheckMarkObj.SetActive(See(string.Format(IsShowFlagKey, data.Lottery.LotteryScheduleId), data.IsSelect));
        info.remainingTimeText.Setup(data.Lottery.EndAt);
        ShowBanner(data.Lottery.BannerPath);
    }

    static void SetVisible(CaseInfo info, bool isVisible)
        => (info.RootCanvas.Alpha, info.RootCanvas.Interactable) = (isVisible ? 1f : 0f, isVisible);

    /// <returns>It was new until now.</returns>
    static bool See(string key, bool isSeen)
    {
        if (SaveData.HasData(key) && SaveData.LoadInt(key) != 0)
            return false;
        if (isSeen)
            SaveData.Save(key, 1);
        return true;
    }

    /// <summary>A picture that comes too late for this cell is dropped by the images themselves.</summary>
    void ShowBanner(string path)
    {
        if (currentImagePath == path)
            return;
        currentImagePath = path;
        onCaseInfo.caseImage.LoadIcon(path);
        offCaseInfo.caseImage.LoadIcon(path);
    }

    public void OnClick()
    {
        if (data is { } tab)
            tab.OnClick?.Invoke(tab.Lottery);
    }
}
