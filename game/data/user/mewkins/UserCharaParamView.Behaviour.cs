using Engine.Rendering;

namespace Mewkin2.Net;

public partial class UserCharaParamView
{
    public const int OneLevelPoint = CharaParamSetting.OneLevelPoint;

    const int GaugeSteps = 5;

    /// <summary>The abilities' captions, in the order of their ids.</summary>
    public static readonly string[] ParamName = ["調理", "接客", "力仕事", "製造", "工芸", "デスク"];

    /// <summary>The best ability; of equal ones the first by id.</summary>
    public static UserCharaParamView? GetHighestParam(UserCharaParamView[]? views) =>
        views?.OrderByDescending(view => view.Level).ThenBy(view => view.Id).FirstOrDefault();

    public static UserCharaParamView? GetHighestParam(IMewkinData mewkin) => GetHighestParam(mewkin.CharaParams);

    /// <summary>The gauge's value, from 0 to 5; each view has one ability, so the id adds nothing.</summary>
    public float GetParamValue(int id) => Math.Clamp((float)Level / OneLevelPoint, 0, GaugeSteps);

    public static string GetParamName(int id) => ServerDataManager.I.CharaParam.Get(id)?.Name ?? "";

    public static string GetParamName(UserCharaParamView view) => GetParamName(view.Id);

    public string GetIconPath() => CharaParamSetting.GetIconPath(Id);

    /// <summary>Hands over null when the icon can't be loaded.</summary>
    public void LoadIcon(Action<Sprite?>? callback) =>
        RecordAssets.Load<Sprite>(GetIconPath()).HandTo(callback, () => callback?.Invoke(null));

    /// <summary>The views in the order in which screens show the abilities.</summary>
    public static List<UserCharaParamView> GetOrderParamList(UserCharaParamView[] views) =>
        [.. ServerDataManager.I.CharaParam.GetAllByList()
            .OrderBy(setting => setting.Order)
            .Select(setting => Array.Find(views, view => view.Id == setting.CharaParamId))
            .OfType<UserCharaParamView>()];
}
