using Mewkin2.Net;
using Multilingual;

namespace Mewkin2;

// What was ordered can be taken back.
public partial class FacilityControl
{
    const string CancelTitle = "生産予約の取り消し";

    /// <summary>From here on the player hears that the day's cancellations come to an end.</summary>
    const int FewCancelsLeft = 3;

    protected virtual void OnCompleteCancelCreation() { }

    /// <summary>Asks the player first.</summary>
    /// <param name="cancelCreation">Null for all of them.</param>
    /// <param name="onComplete">Told whether it was cancelled.</param>
    /// <param name="onError">Called in its place when there is nothing left to cancel.</param>
    public void CancelCreation(IUserFacilityCreation? cancelCreation, Action<bool>? onComplete, Action? onError = null)
    {
        if (cancelCreation is not null && cancelCreation.GetItem() is null)
        {
            Ask(UIDialog.Param.Create(UIDialog.Type.Yes, CancelTitle, "エラーのためキャンセル出来ません"));
            return;
        }
        var body = cancelCreation?.GetItem() is { } item ? $"{item.Name}\nの生産をキャンセルします" : "全ての生産をキャンセルします";
        var param = UIDialog.Param.Create(UIDialog.Type.YesNo, CancelTitle, body, "OK");
        param.OnClosed += result =>
        {
            if (result == UIDialog.Result.YES)
                CancelCreationImpl(cancelCreation, onComplete, onError);
            else
                onComplete?.Invoke(false);
        };
        Ask(param);
    }

    static void Ask(UIDialog.Param param)
    {
        param.IsDialog = true;
        GameUI.I.Stacker.Open<UIDialog>(UIDialog.AssetPath, param).Forget();
    }

    /// <inheritdoc cref="CancelCreation"/>
    public void CancelCreationImpl(IUserFacilityCreation? creation, Action<bool>? onComplete, Action? onError = null)
    {
        if (isRequestEndCreationAll)
        {
            MoveAtStartPositionByEndWorkAndOpenUI();
            onError?.Invoke();
            return;
        }
        CancelWhatIsKnown(creation, onComplete).Forget();
    }

    /// <summary>What was ordered last has to reach the server before it can be taken back.</summary>
    async Task CancelWhatIsKnown(IUserFacilityCreation? creation, Action<bool>? onComplete)
    {
        using (CommonUI.KeepTouchesOff())
            await Wait.Until(() => !IsCreationRequesting, DestroyToken);
        Data!.CancelOperation(left =>
        {
            if (!Data.IsWorking)
                CompleteWork(isForce: true);
            onComplete?.Invoke(true);
            OnCompleteCancelCreation();
            if (left <= FewCancelsLeft && GameUI.IsValid)
                Ask(UIDialog.Param.Create(UIDialog.Type.OK, CancelTitle, Text(TextIdFacilityAndExpedition.CancelCountLeft, left)));
        }, () => onComplete?.Invoke(false), creation);
    }
}
