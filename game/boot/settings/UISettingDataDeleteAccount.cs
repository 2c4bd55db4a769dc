/*
 * Leads the player through deleting the account: ticks, a last question, the server request, the
 * wipe of local data and the return to the title. Each tick goes through Show, which stores it and
 * works out anew whether the delete button can be pressed. Apply asks, and CallUserDataDeleteAPI
 * sends. isCalledDeleteAPI marks a request under way: it stops a second one and keeps the button
 * off meanwhile.
 */
using Engine.UI;
using Mewkin2.Native;
using Mewkin2.Net;
using Multilingual;

namespace Mewkin2;

/// <summary>The player ends the account: only with every consequence ticked, and asked once more.</summary>
public sealed class UISettingDataDeleteAccount : UISettingScreen<AppUIStackerDefaultParam>
{
    public const string AssetPath = "UI/Setting/SettingDataDeleteAccount";
    /// <summary>
    /// The row's index fills the gap, so row 0 takes the text named Data_DeleteAccount_Label_0.
    /// </summary>
    const string Format_Text_Label = "Data_DeleteAccount_Label_{0}";

    [Serializable]
    public struct TextData
    {
        public Label Label;
        public SceneObject OffButton;
        public SceneObject OnButton;
        [NotSaved] public bool Agree;
    }

    public Label labelMain = null!;
    public Button deleteButton = null!;
    public Label deleteButtonText = null!;
    public TextData[] textDatas = [];

    bool isCalledDeleteAPI;

    protected override void Setup(AppUIStackerDefaultParam? param)
    {
        SetupWindow(Text(TextIdSetting.Data_DeleteAccount));
        (labelMain.Text, deleteButtonText.Text) =
            (Text(TextIdSetting.Data_DeleteAccount_Label), Text(TextIdSetting.Data_DeleteAccount_Button_Delete));
        for (var i = 0; i < textDatas.Length; i++)
        {
            textDatas[i].Label.Text = TextNamed(string.Format(Format_Text_Label, i)) ?? "";
            Show(i, agree: false);
        }
    }

    public void OnClick(int index) => Show(index, !textDatas[index].Agree);

    void Show(int index, bool agree)
    {
        // TextData is a struct, so the ref is needed: with a plain local, Agree would be set on a
        // copy and the array would not change.
        ref var data = ref textDatas[index];
        data.Agree = agree;
        data.OnButton.SetActive(agree);
        data.OffButton.SetActive(!agree);
        UpdateAgreeState();
    }

    /// <summary>
    /// One missing tick is enough to turn the button off.
    /// </summary>
    void UpdateAgreeState() => deleteButton.Interactable = !isCalledDeleteAPI && Array.TrueForAll(textDatas, static data => data.Agree);

    public void OnApply() => Apply().Forget();

    async Task Apply()
    {
        // Off while the question is open; if the answer is not YES, the ticks decide again.
        deleteButton.Interactable = false;
        if (await Ask(
            UIDialog.Type.YesNoNegative, TextIdSetting.Data_DeleteAccount_Notice_Body,
            Text(TextIdSetting.Data_DeleteAccount_Notice_Button)) == UIDialog.Result.YES)
            await CallUserDataDeleteAPI();
        else if (this.IsAlive())
            UpdateAgreeState();
    }

    async Task CallUserDataDeleteAPI()
    {
        if (isCalledDeleteAPI)
            return;
        isCalledDeleteAPI = true;
        try
        {
            var answer = await ServiceLocator<INetworkManager>.Instance.RequestAwaitable(new UserDeleteUserApi(), isSheild: true);
            if (!answer.IsCompleted)
            {
                // Not now, but perhaps later: the player hears of it and can try again.
                await CommonUI.I.OpenDialogAsync(UIDialog.Type.OK, SettingUtil.ErrorDialogTitle, Text(TextIdEmbedded.StartFailed));
                return;
            }
            // Local data goes only after the server has reported completion. Wiped earlier, a
            // player whose deletion was refused would keep the account but lose the local save.
            SaveDataManager.DeleteAllLocalSaveData();
            LaterNotification.Cancel();
            await Ask(UIDialog.Type.OK, TextIdSetting.Data_DeleteAccount_Dialog_Body);
            AppGameScene.ReturnTitle();
        }
        finally
        {
            // Reached after success, refusal and exceptions alike. The flag must fall before
            // UpdateAgreeState, which would otherwise keep the button off.
            isCalledDeleteAPI = false;
            if (this.IsAlive())
                UpdateAgreeState();
        }
    }
}
