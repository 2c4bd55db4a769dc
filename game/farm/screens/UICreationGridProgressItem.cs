using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>What is being made, a gauge, and the time left.</summary>
public sealed class UICreationGridProgressItem : Component
{
    public SlicedImageFillHorizon timeProgress = null!;
    public Label timeLabel = null!;
    public Image itemIcon = null!;

    IUserFacilityCreation? creation;
    int prevRemainTime = -1;

    public void Setup(IUserFacilityCreation? creation)
    {
        (this.creation, prevRemainTime) = (creation, -1);
        if (creation?.GetDisplayItem() is not { } item)
            return;
        itemIcon.Enabled = false;
        item.LoadIconOrNone(cache: true).HandTo(icon => Utility.DrawSprite(itemIcon, icon));
        OnUpdate();
    }

    protected override void OnUpdate()
    {
        if (creation is null)
            return;
        timeProgress.FillAmount = Math.Clamp(creation.ProductProgress, 0f, 1f);
        if (creation.RemainTime is >= 1 and var time && time != prevRemainTime)
            timeLabel.Text = Utility.GetTimeTextWithSecondMarkOffColon(prevRemainTime = time);
    }
}
