/*
 * Shows a name and, if an item is given, its picture in a balloon. The height is set here at once;
 * the base class measures the width a frame later and closes the balloon on touch.
 */
using System.Collections;
using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>A balloon with a name and, for an item, its picture.</summary>
public sealed class UIAreaDetailItemInfo : ItemBalloonBase<UIAreaDetailItemInfo.InfoParam>
{
    public sealed class InfoParam : FrontUIParamBase
    {
        public string Name { get; set; } = "";
        public int ItemId { get; set; } = -1;
    }

    /// <summary>Heights with a picture and without.</summary>
    public float maxHeight = 200f, minHeight = 90f;

    public Image normalBg = null!;
    public Label normalNameText = null!;
    public Image thumbnail = null!;

    protected override IEnumerator? OnOpen(InfoParam param)
    {
        normalNameText.Text = param.Name;
        var item = param.ItemId < 1 ? null : ServerDataManager.I.Item.Get(param.ItemId);
        thumbnail.Owner.SetActiveCheck(item is not null);
        normalBg.Rect.SetSize(1, item is null ? minHeight : maxHeight);
        thumbnail.Sprite = null;
        item?.LoadIcon(icon =>
        {
            // The icon may arrive after the balloon was closed or opened again with another param,
            // so a late one is dropped.
            if (this.IsAlive() && Param == param)
                thumbnail.Sprite = icon;
        });
        LayOut(normalBg, normalNameText);
        return null;
    }
}
