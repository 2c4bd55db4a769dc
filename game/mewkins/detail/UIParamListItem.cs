using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>One ability: what it is called, how far it goes, and how far it could.</summary>
public sealed class UIParamListItem : Component
{
    public Image ctgryBg = null!;
    public Label paramNameText = null!;
    public UIThumbnailBase categoryIcon = null!;
    public UIMultiIconGauge multiIconGauge = null!;
    public Label currentPointText = null!;
    public Label maxPointText = null!;

    /// <summary>What it has gained.</summary>
    public Label paramUpText = null!;

    /// <summary>Only where a layout has them: a ground of its own, and a mark.</summary>
    public SceneObject? backGround, extraIcon;

    UserCharaParamView? paramLimit;
    Tween? animation;

    public int ParamId { get; private set; }

    /// <param name="param">None for an ability that the Mewkin lacks.</param>
    /// <param name="paramLimit">As good as it can get.</param>
    /// <param name="diffParam">What is new of it.</param>
    /// <param name="isShowBackGround">It stands on a ground of its own.</param>
    public void Setup(UserCharaParamView? param, UserCharaParamView? paramLimit, int diffParam = 0, bool isShowBackGround = false)
    {
        (ParamId, this.paramLimit) = (param?.Id ?? 0, paramLimit);
        Owner.SetActive(param is not null);
        if (param is null)
            return;
        SetupNumbers(param.Level, diffParam);
        SetupGauges(param.Level);
        SetupParamSymbol(ServerDataManager.I.CharaParam.Get(param.Id));
        backGround.SetActiveCheck(isShowBackGround);
    }

    void SetupNumbers(int point, int diffParam)
    {
        (currentPointText.Text, maxPointText.Text) = ($"{point}", $"{paramLimit?.Level ?? 0}");
        paramUpText.Owner.SetActive(diffParam != 0);
        paramUpText.Text = $"+{diffParam}";
    }

    void SetupGauges(int point)
    {
        multiIconGauge.Setup(UserCharaParamView.OneLevelPoint, (paramLimit?.Level ?? 0) / UserCharaParamView.OneLevelPoint);
        multiIconGauge.UpdateGauge(point);
    }

    void SetupParamSymbol(CharaParamSetting? setting)
    {
        paramNameText.Text = setting?.Name ?? "";
        ctgryBg.Color = setting is null ? Color.White : Utility.StringToColor(setting.BaseColor);
        categoryIcon.SetIcon(setting);
    }

    void UpdateViewWithVal(int value)
    {
        multiIconGauge.UpdateGauge(value);
        SetupNumbers(value, 0);
    }

    public void SetActiveExtraIcon(bool isActive) => extraIcon.SetActiveCheck(isActive);

    /// <summary>The gauge and its number go from one value to the other together.</summary>
    public void PlayParamGaugeAnim(int fromVal, int toVal, float duration, Action? onComplete = null)
    {
        animation?.Kill();
        UpdateViewWithVal(fromVal);
        animation = Tweens.FromTo(fromVal, toVal, duration, value => UpdateViewWithVal((int)MathF.Round(value)))
            .Ease(Ease.InOutQuad).EndWith(this);
        if (onComplete is not null)
            Tweens.Call(duration, onComplete).EndWith(this);
    }
}

/// <summary>What a Mewkin could do before, and what it can do now.</summary>
public sealed class ParamDiff
{
    UserCharaParamView[] prev = [], next = [];

    public UserCharaParamView[] PrevParam => prev;

    public void RegisterParamPrev(UserChara mewkin) => prev = [.. mewkin.Params ?? []];
    public void RegisterParamNext(UserChara mewkin) => next = [.. mewkin.Params ?? []];

    public UserCharaParamView? GetPrevParam(int id) => Array.Find(prev, param => param.Id == id);

    /// <returns>The first ability that has changed, and by how much; none when all are the same.</returns>
    public UserCharaParamView? GetDiffParam()
        => prev.Zip(next).Where(static pair => pair.First.Level != pair.Second.Level)
            .Select(
                static pair => new UserCharaParamView
                {
                    Id = pair.First.Id,
                    Level = pair.Second.Level - pair.First.Level,
                }).FirstOrDefault();
}

/// <summary>All abilities of a Mewkin.</summary>
public sealed class UIParamListWindow : Component
{
    /// <summary>One for each ability there is, in the order of their ids.</summary>
    public UIParamListItem[] listItemList = [];

    public Label currentPointText = null!;
    public Label maxPointText = null!;

    public void Setup(IMewkinData mewkin)
    {
        for (var i = 0; i < listItemList.Length; i++)
            listItemList[i].Setup(mewkin.GetParam(i + 1), mewkin.GetLimitParam(i + 1));
        currentPointText.Text = $"{mewkin.CharaParamsTotalPoint}";
        maxPointText.Text = $"{mewkin.CharaMaster?.TotalParamLimit ?? 0}";
        SetActiveAllListItemExtraIcon(false);
    }

    public void SetActiveAllListItemExtraIcon(bool isActive)
    {
        foreach (var item in listItemList)
            item.SetActiveExtraIcon(isActive);
    }

    public void SetActiveListItemExtraIcon(int paramId, bool isActive)
    {
        foreach (var item in listItemList.Where(item => item.ParamId == paramId))
            item.SetActiveExtraIcon(isActive);
    }
}
