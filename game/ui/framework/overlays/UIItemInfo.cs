using System.Collections;
using Engine.UI;

namespace Mewkin2;

/// <summary>A balloon with the name of what was touched, and how much of it there is or how long it lasts.</summary>
public sealed class UIItemInfo : ItemBalloonBase<UIItemInfo.InfoParam>
{
    public sealed class InfoParam : FrontUIParamBase
    {
        public string Name { get; set; } = "";
        public int? Amount { get; set; }
        public bool EnableUserAmount { get; set; }

        /// <summary>Seconds that are left.</summary>
        public int? Time { get; set; }

        public UIItemInfoAttach? Attach { get; set; }
    }

    /// <summary>One way to show the name, alone or with something beside it.</summary>
    [Serializable]
    public sealed class Form
    {
        public SceneObject root = null!;
        public Image bg = null!;
        public Label nameText = null!;
        public Label? valueText;
    }

    public Form normal = null!;
    public Form amount = null!;
    public Form time = null!;

    protected override IEnumerator? OnOpen(InfoParam param)
    {
        SoundEffects.Prepare(SE_ID.UI_ItemInfo_Open);
        var form = param.Time is not null ? time : param.EnableUserAmount ? amount : normal;
        foreach (var each in new[] { normal, amount, time })
            each.root.SetActiveCheck(each == form);
        form.nameText.Text = param.Name;
        if (form.valueText is { } value)
            value.Text = param.Time is { } seconds
                ? Utility.GetTimeTextWithSecondMarkOffColon(seconds)
                : Utility.FormatNumber(param.Amount ?? 0);
        SoundEffects.Play(SE_ID.UI_ItemInfo_Open);
        LayOut(form.bg, form.nameText, form.valueText);
        return null;
    }

    /// <summary>It goes with the icon to which it belongs.</summary>
    public override void OnFrame()
    {
        if (Param is { Attach: { } attach } && !(attach.IsAlive() && attach.Owner.Active))
            Close();
    }
}
