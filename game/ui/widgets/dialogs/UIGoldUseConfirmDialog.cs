using System.Collections;
using Engine.UI;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Asks before rubies are spent, and shows how many there are before and after.</summary>
public class UIGoldUseConfirmDialog : AppStackableUIBase<UIGoldUseConfirmDialog.Param>
{
    public const string AssetPath = "UI/Common/Dialog/Dialog_PaidConfirm";

    public class Param : AppUIStackerDefaultParam
    {
        /// <summary>Of the dialog that asks.</summary>
        public virtual string Path => AssetPath;

        public bool IsPaidOnly { get; set; }
        public int Amount { get; set; }

        /// <summary>What is bought.</summary>
        public string Name { get; set; } = "";

        /// <summary>The words after the name; by default that it is bought.</summary>
        public string? NameSuffix { get; set; }
        public DateTime? StartAt { get; set; }
        public DateTime? EndAt { get; set; }
        public Action? OnClickOk { get; set; }
        public Action? OnCancel { get; set; }
    }

    [Serializable]
    public sealed class CurrencyInfo
    {
        public Label usedValueText = null!;
        public Label beforeValueText = null!;
        public Label afterValueText = null!;

        public void Setup(int before, int used)
            => (usedValueText.Text, beforeValueText.Text, afterValueText.Text) = ($"{used}", $"{before}", $"{before - used}");
    }

    public UIWindow window = null!;
    public UITransitionBase m_Transition = null!;

    /// <summary>Shows all rubies together.</summary>
    public SceneObject paidOnlyRootObj = null!;
    public CurrencyInfo paidOnlyInfo = new();

    /// <summary>Would tell bought and found ones apart.</summary>
    public SceneObject? bothRootObj;
    public Label[] offerPeriodTexts = [];
    public Label[] nameTexts = [];
    public Label[] nameSuffixTexts = [];

    protected Param param = new();
    bool isOpeningWebView;
    bool isClosing, isAsking;

    public override UITransitionBase? GetTransition() => m_Transition;

    public override IEnumerator? OnOpen(Param? param)
    {
        this.param = param ?? this.param;
        paidOnlyRootObj.SetActive(true);
        bothRootObj.SetActiveCheck(false);
        paidOnlyInfo.Setup(
            (this.param.IsPaidOnly ? ServerDataManager.I.UserGold?.PaidGold : ServerDataManager.I.UserGold?.Sum) ?? 0,
            this.param.Amount);
        UpdateConfirmNameText();
        ShowOfferPeriod();
        window.Setup(Agree, () => Answer(this.param.OnCancel));
        return null;
    }

    protected virtual void UpdateConfirmNameText()
    {
        foreach (var text in nameTexts)
            text.Text = param.Name;
        var suffix = string.IsNullOrEmpty(param.NameSuffix) ? Text(TextIdGame.PaidConfirmNameSuffix) : param.NameSuffix;
        foreach (var text in nameSuffixTexts)
            text.Text = suffix;
    }

    void ShowOfferPeriod()
    {
        var isLimited = param is { StartAt: not null, EndAt: not null };
        foreach (var text in offerPeriodTexts)
        {
            text.Owner.SetActive(isLimited);
            if (isLimited)
                text.Text = Text(TextIdGame.OfferPeriod, param.StartAt, param.EndAt);
        }
    }

    public override IEnumerator? OnShow()
    {
        SoundEffects.Play(SE_ID.UI_DefaultOpenDialog);
        return null;
    }

    void Agree()
    {
        if (ServiceLocator<ISpendingGuard>.Instance is { HasQuestions: true } guard)
            AskGrownUps(guard).Forget();
        else
            Answer(param.OnClickOk);
    }

    async Task AskGrownUps(ISpendingGuard guard)
    {
        if (isAsking)
            return;
        isAsking = true;
        var isAgreed = await guard.Agree();
        isAsking = false;
        if (isAgreed && this.IsAlive())
            Answer(param.OnClickOk);
    }

    /// <summary>The first answer counts.</summary>
    void Answer(Action? answer)
    {
        if (isClosing || isOpeningWebView)
            return;
        isClosing = true;
        answer?.Invoke();
        OnEscape(null);
    }

    /// <summary>The page about the sale of paid services.</summary>
    public void OnClickUnspecifiedCommercialLaw()
    {
        if (!isClosing && !isOpeningWebView)
            isOpeningWebView = UIOpen.OpenUnspecifiedCommercialLaw(() => isOpeningWebView = false);
    }

    /// <summary>There is nothing left to ask, such as when what rubies would hurry is ready by itself.</summary>
    public void AutoClose() => CloseWhenFree().Forget();

    async Task CloseWhenFree()
    {
        await Wait.Until(() => !isOpeningWebView, DestroyToken);
        if (!isClosing)
            OnEscape(null);
    }
}
