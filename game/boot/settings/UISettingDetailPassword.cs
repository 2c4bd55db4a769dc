using Engine.UI;
using Multilingual;

namespace Mewkin2;

/// <summary>Asks grown-ups for their password, once or twice.</summary>
public sealed class UISettingDetailPassword : UISettingScreen<UISettingDetailPassword.Param>
{
    public const string AssetPath = "UI/Setting/SettingDetailPassword";

    public sealed class Param : AppUIStackerDefaultParam
    {
        /// <summary>One for each row to show.</summary>
        public string[] Labels { get; set; } = [];

        /// <summary>Gets both entries, and what closes the screen.</summary>
        public Action<string, string, Action>? OnChangePassword { get; set; }

        /// <summary>After the screen has closed, however.</summary>
        public Action? OnEscape { get; set; }
    }

    public SceneObject passwordRoot = null!;

    UISettingInputPassword[] passwords = [];
    Param param = new();

    protected override void OnCreate() => passwords = [.. passwordRoot.FindAll<UISettingInputPassword>(inactive: true)];

    protected override void Setup(Param? param)
    {
        this.param = param ?? this.param;
        SetupWindow(Text(TextIdSetting.System_Family), Submit);
        for (var i = 0; i < passwords.Length; i++)
        {
            passwords[i].Owner.SetActive(i < this.param.Labels.Length);
            if (i < this.param.Labels.Length)
                passwords[i].Setup(this.param.Labels[i]);
        }
    }

    void Submit() => param.OnChangePassword?.Invoke(passwords[0].Take(), passwords[1].Take(), () =>
    {
        IsPlayCancelSE = false;
        OnEscape(null);
    });

    public override void OnEscape(Action? onComplete) => base.OnEscape(() =>
    {
        onComplete?.Invoke();
        param.OnEscape?.Invoke();
    });
}

/// <summary>A row to type a password into. It counts once the player has left the field.</summary>
public sealed class UISettingInputPassword : Component
{
    public const int Length = 4;

    public Label label = null!;
    public InputField form = null!;

    public string InputPassword { get; private set; } = "";

    protected override void OnCreate() => form.Ended.Add(OnEndEditPassword);

    public void Setup(string text) => label.Text = text;

    public void OnClickEditPassword() => form.BeginEditing();

    public void OnEndEditPassword(string text) => InputPassword = text;

    /// <summary>Nobody can read what stands here. So the next try begins with an empty row, not behind the old letters.</summary>
    public string Take()
    {
        var taken = InputPassword;
        form.SetWithoutEvent("");
        InputPassword = "";
        return taken;
    }
}
