using System.Collections;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>What all screens of the settings share: a window with a title and a cross, and the texts.</summary>
public abstract class UISettingScreen<TParam> : AppStackableUIBase<TParam> where TParam : class
{
    public UIWindow window = null!;
    public UITransitionBase transition = null!;

    public override UITransitionBase? GetTransition() => transition;

    public sealed override IEnumerator? OnOpen(TParam? param)
    {
        // Without the texts it opens all the same, and can be left.
        if (!TextHolder.I.IsLoaded(Category.Setting))
            yield return TaskSteps.Run(
                static () => TextHolder.I.LoadAwaitable([Category.Setting], static error => Faults.Warn(error.Message)));
        Setup(param);
    }

    protected abstract void Setup(TParam? param);

    protected void SetupWindow(string? title, Action? onOk = null, string? okText = null)
        => window.Setup(title, okText, onOk, () => OnEscape(null));

    /// <summary>Texts whose names follow from what they belong to.</summary>
    internal static string? TextNamed(string name) => Enum.TryParse<TextIdSetting>(name, out var id) ? Text(id) : null;

    internal static Task<UIDialog.Result> Ask(UIDialog.Type type, TextIdSetting body, string? yes = null)
        => CommonUI.I.OpenDialogAsync(type, SettingUtil.ErrorDialogTitle, Text(body), yes);

    protected static void Open<T>(string assetPath, AppUIStackerDefaultParam? param = null) where T : class
    {
        param ??= new AppUIStackerDefaultParam();
        param.enableFader = true;
        GameUI.I.Stacker.Open<T>(assetPath, param).Forget();
    }
}
