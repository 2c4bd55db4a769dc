using Engine.UI;
using Mewkin2.Net;
using static Multilingual.TextIdMewkinDetailUI;

namespace Mewkin2;

/// <summary>A Mewkin's name, which the player can change where it stands, with whatever else its layout has room for.</summary>
public sealed class UIMewkinDetailName : Component
{
    public const int LongestName = 8;

    public InputField nameInputField = null!;
    public Button editButton = null!;

    /// <summary>Below its kind, in the colour of what it does best.</summary>
    public Image? paramTag;

    /// <summary>It stays, whatever happens.</summary>
    public Toggle? lockToggle;

    /// <summary>What its kind is called.</summary>
    public Label? jobName;

    /// <summary>Their friendship can't grow any more.</summary>
    public SceneObject? heartMax;

    public SceneObject? grayOutImage;

    string cacheMewkinName = "";
    UserChara? locked;

    /// <summary>Told every new name once, if it can be one.</summary>
    public event Action<string>? OnNameChanged;

    public bool IsLock => lockToggle is { IsOn: true };

    protected override void OnCreate()
    {
        editButton.Click.Add(OnClickDirectChangeName);
        nameInputField.Ended.Add(OnEndEditDirect);
        lockToggle?.Changed.Add(isOn => RequestLock(isOn).Forget());
    }

    public void Setup(IMewkinData mewkin)
    {
        SetMewkinData(mewkin);
        SetParamColor(mewkin);
        SetLock(mewkin as UserChara);
        SetJob(mewkin);
        SetHeart(mewkin);
    }

    /// <summary>For one who is yet to come.</summary>
    public void Setup(string name) => nameInputField.SetWithoutEvent(cacheMewkinName = name);

    /// <summary>Of those who live here only the player's own can be given other names.</summary>
    public void SetMewkinData(IMewkinData mewkin)
    {
        Setup(mewkin.CharaName);
        editButton.Owner.SetActive(nameInputField.Interactable = mewkin is UserChara);
    }

    void SetParamColor(IMewkinData mewkin)
    {
        if (paramTag is not null && UserCharaParamView.GetHighestParam(mewkin) is { } best
            && ServerDataManager.I.CharaParam.Get(best.Id) is { } colors)
            paramTag.Color = Utility.StringToColor(colors.TagColor);
    }

    void SetLock(UserChara? own)
    {
        locked = own;
        lockToggle?.Owner.SetActive(own is not null);
        lockToggle?.SetWithoutEvent(own is { IsLock: true });
    }

    void SetJob(IMewkinData mewkin) => jobName?.Text = mewkin.CharaMaster?.Name ?? "";
    void SetHeart(IMewkinData mewkin) => heartMax?.SetActive(mewkin is UserChara { IsFullFriendry: true });

    public void SetGrayOut(bool isOn) => grayOutImage?.SetActive(isOn);

    public void OnClickDirectChangeName() => nameInputField.BeginEditing();

    /// <summary>An emptied field takes the old name back.</summary>
    public void OnEndEditDirect(string name)
    {
        if (name == cacheMewkinName)
            return;
        if (name != "" && IsValidInput(name))
            OnChangeMewkinName(name);
        else
            nameInputField.SetWithoutEvent(cacheMewkinName);
    }

    void OnChangeMewkinName(string name)
    {
        cacheMewkinName = name;
        OnNameChanged?.Invoke(name);
    }

    /// <summary>Tells the player what is wrong with the name, if anything is.</summary>
    public static bool IsValidInput(string text)
    {
        if (text.Length is >= 1 and <= LongestName)
            return true;
        CommonUI.I.OpenDialogAsync(
            UIDialog.Type.OK, Text(MewkinDetailNameErrorTitle),
            Text(text.Length == 0 ? MewkinDetailNameErrorBodyLess : MewkinDetailNameErrorBodyMore)).Forget();
        return false;
    }

    /// <summary>For screens that show one of the player's: the server remembers the name, or the old one comes back.</summary>
    /// <param name="shown">Whom the screen shows.</param>
    /// <param name="onAnswered">Told the name that it has then.</param>
    public void Follow(Func<IMewkinData> shown, Action<string>? onAnswered = null)
        => OnNameChanged += name => RequestChangeName(shown(), name, onAnswered).Forget();

    /// <summary>The lock shows what the server knows.</summary>
    async Task RequestLock(bool isOn)
    {
        if (locked is not { } mewkin)
            return;
        await NetworkManager.Ask(new CharaChangeLockApi { Param = { UserCharaId = mewkin.UserCharaId, IsLock = isOn } });
        if (this.IsAlive() && locked == mewkin)
            lockToggle!.SetWithoutEvent(ServerDataManager.I.UserChara.Get(mewkin.UserCharaId) is { IsLock: true });
    }

    async Task RequestChangeName(IMewkinData mewkin, string name, Action<string>? onAnswered)
    {
        try
        {
            await ServiceLocator<INetworkManager>.Instance.RequestAwaitable(
                new CharaChangeNameApi { Param = { UserCharaId = mewkin.UniqueCharaId, Name = name } }, isSheild: true);
        }
        finally
        {
            if (this.IsAlive() && ServerDataManager.I.UserChara.Get(mewkin.UniqueCharaId) is { } stored)
            {
                SetMewkinData(stored);
                onAnswered?.Invoke(stored.Name);
            }
        }
    }
}
