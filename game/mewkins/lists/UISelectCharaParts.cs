/*
 * Holds the panels that UISelectChara puts beside its list. The screen calls Init once after
 * creating a panel, then Reload once the list is built and again after each tap. One panel shows a
 * gauge item per parameter, the other only the highest parameter.
 */
using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Tells something about whoever is marked in the list beside it.</summary>
public abstract class UISelectCharaPartsBase : Component
{
    public virtual void Init(UISelectChara.Data data) { }

    /// <param name="mewkin">None when nobody is marked.</param>
    public abstract void Reload(IMewkinData? mewkin);
}

/// <summary>What it can do, and how well.</summary>
public sealed class UISelectCharaParam : UISelectCharaPartsBase
{
    public const string AssetPath = "UI/Common/SelectChara/Parts/SelectCharaParam";

    public UISelectCharaParamItem[] paramItems = [];

    public override void Reload(IMewkinData? mewkin)
    {
        // Item i shows parameter i. Past the end of the parameters, or with nobody marked, Setup
        // gets null and hides the item.
        for (var i = 0; i < paramItems.Length; i++)
            paramItems[i].Setup(mewkin?.CharaParams?.ElementAtOrDefault(i));
    }
}

public sealed class UISelectCharaParamItem : Component
{
    public Image frame = null!;
    public Label textParam = null!;

    /// <summary>They fill one after the other. The first level goes without saying.</summary>
    public Image[] gauges = [];

    public void Setup(UserCharaParamView? param)
    {
        Owner.SetActive(param is not null);
        if (param is null || ServerDataManager.I.CharaParam.Get(param.Id) is not { } setting)
            return;
        (textParam.Text, frame.Color) = (setting.Name, Utility.StringToColor(setting.BgColor));
        var value = param.GetParamValue(param.Id);
        // Each gauge takes one level, starting from the second. At value 3 the sums are 2, 1 and
        // 0, so the first two gauges are full and the third is empty; at value 1 all are empty.
        for (var i = 0; i < gauges.Length; i++)
            gauges[i].FillAmount = Math.Clamp(value - i - 1, 0, 1);
    }
}

/// <summary>What it does best.</summary>
public sealed class UISelectCharaCurriculum : UISelectCharaPartsBase
{
    public const string AssetPath = "UI/Common/SelectChara/Parts/SelectCharaCurriculum";
    const string Nothing = "--";

    public Label textCurrentCarriculum = null!, textCurrentSkill = null!;

    public override void Reload(IMewkinData? mewkin)
    {
        // Written first, so that only the branch that finds a best parameter has to replace it.
        textCurrentSkill.Text = Nothing;
        if (mewkin is not null && UserCharaParamView.GetHighestParam(mewkin) is { } best
            && ServerDataManager.I.CharaParam.Get(best.Id) is { } setting)
        {
            // The colour is set along with the text in both branches, because the label would
            // otherwise keep the tag colour of the Mewkin marked before.
            textCurrentCarriculum.Text = setting.Name;
            textCurrentCarriculum.Color = Utility.StringToColor(setting.TagColor);
            textCurrentSkill.Text = $"{best.Level}";
        }
        else
            (textCurrentCarriculum.Text, textCurrentCarriculum.Color) = (Nothing, ColorConst.text01);
    }
}
