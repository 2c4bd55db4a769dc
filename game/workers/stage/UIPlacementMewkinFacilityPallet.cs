using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Which house it is, and what it asks of its workers.</summary>
public sealed class UIPlacementMewkinFacilityPallet : Component
{
    /// <summary>The ability that every house asks for.</summary>
    const int NeedParam = 1;

    public Image facilityIcon = null!;

    /// <summary>One for each worker.</summary>
    public Image[] facilityNeedParamIcon = [];

    public Label facilityNameLabel = null!;

    public void UpdateData(FacilityControl? facility)
    {
        if (facility?.Data?.Facility is not { } kind)
            return;
        facilityNameLabel.Text = kind.Name;
        Draw(facilityIcon, kind);
        for (var i = 0; i < facilityNeedParamIcon.Length; i++)
            Draw(facilityNeedParamIcon[i], i < kind.AssignCount ? ServerDataManager.I.CharaParam.Get(NeedParam) : null);
    }

    static void Draw(Image image, IIconRecord? record)
    {
        image.Enabled = false;
        record.LoadIconOrNone(cache: true).HandTo(icon =>
        {
            if (image.IsAlive())
                image.DrawSprite(icon, icon is not null);
        });
    }
}
