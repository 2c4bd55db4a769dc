using Mewkin2.Net;

namespace Mewkin2;

/// <summary>
/// Tells the player news of the island, one after the other, and only while nothing
/// else wants attention. What must be answered comes first.
/// </summary>
[FrameOrder(0, Late = 100)]
public sealed partial class PopupController : Component, IActionPopups
{
    public enum PopupType
    {
        Modal = 0,
        Modeless = 1,
    }

    public enum PopupLayoutType
    {
        BasicModeless = 0,
        MissionSmall = 1,
        MissionOpenBig = 2,
        MissionAchieved = 3,
    }

    public readonly record struct PopupParam(PopupLayoutType LayoutType, UIPopupBase.DefaultParam Param);

    public UIPopupBase? basicModeless, missionSmall, missionOpenBig, missionAchieved;

    readonly Queue<PopupParam> paramQueueModal = new(), paramQueueModeless = new();
    bool isShowPopup;

    /// <summary>News that are just passing by; what floats over the island makes room for them.</summary>
    public UIPopupBase? Passing { get; private set; }

    /// <summary>News that stay until the player closes them.</summary>
    public UIPopupModal? Staying { get; private set; }

    /// <summary>Run and forgotten in the first moment without a pop-up.</summary>
    public event Action? OnCloseAllModal;

    /// <summary>Off, a tap closes a pop-up but leads nowhere.</summary>
    public bool EnablePopupClick { get; set; } = true;

    bool isCanShowPopup => !isShowPopup && GameManager.IsValid && GameManager.I.CanShowPopup && !CommonUI.I.Fade.IsFadeLock;

    /// <summary>A new level is celebrated first.</summary>
    static bool IsLevelAhead => ServerDataManager.I.LevelUpPopupDataManager.IsExistLevelUpData(PlayerArea.Id);

    protected override void OnCreate()
    {
        ServiceLocator<IActionPopups>.Provide(this);
        foreach (var popup in (UIPopupBase?[])[basicModeless, missionSmall, missionOpenBig, missionAchieved])
            popup?.SetUp(OnPopUpEscape);
    }

    public UIPopupBase? GetPopup(PopupLayoutType type) => type switch
    {
        PopupLayoutType.BasicModeless => basicModeless,
        PopupLayoutType.MissionSmall => missionSmall,
        PopupLayoutType.MissionOpenBig => missionOpenBig,
        PopupLayoutType.MissionAchieved => missionAchieved,
        _ => null,
    };

    public void Regist(PopupLayoutType type, UIPopupBase.DefaultParam param)
    {
        if (GetPopup(type) is { } popup)
            (popup.Type == PopupType.Modal ? paramQueueModal : paramQueueModeless).Enqueue(new PopupParam(type, param));
    }

    protected override void OnLateUpdate()
    {
        if (isCanShowPopup)
            OpenFromQueue();
        if (!isShowPopup)
            OnCloseAllModalPopup();
    }

    void OpenFromQueue() => isShowPopup = (!IsLevelAhead && Open(paramQueueModal)) || Open(paramQueueModeless);
    void OnPopUpEscape(UIPopupBase popup) => (isShowPopup, Passing, Staying) = (false, null, null);

    void OnCloseAllModalPopup()
    {
        var waiting = OnCloseAllModal;
        OnCloseAllModal = null;
        waiting?.Invoke();
    }

    /// <summary>What there is nothing more to tell of is passed over.</summary>
    bool Open(Queue<PopupParam> queue)
    {
        while (queue.TryDequeue(out var next))
            if (GetPopup(next.LayoutType) is { } popup && popup.CanOpen(next.Param))
            {
                (Passing, Staying) = (popup as UIPopupModeless, popup as UIPopupModal);
                popup.Open(next.Param);
                return true;
            }
        return false;
    }
}
