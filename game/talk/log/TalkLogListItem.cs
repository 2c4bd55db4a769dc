/*
 * Fills one row of the talk log, either as a speech with name and icon or as an answer, and fits
 * its height to the text. UpdateData returns true only if the height has changed.
 */
using Engine.Rendering;
using Engine.UI;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>What somebody said, or what the player answered.</summary>
public sealed class TalkLogListItem : ScrollViewItemBase<ITalkLogData>
{
    const float MinMessageHeight = 296, MessageMargin = 128, SelectMargin = 84;

    public SceneObject messageRow = null!, selectRow = null!;
    public Image mewkinIconImage = null!;
    public Label mewkinMessageText = null!, mewkinNameText = null!, selectMessageText = null!;

    /// <summary>
    /// The entry shown now; an icon that arrives late is checked against it.
    /// </summary>
    ITalkLogData? prevData;

    public override bool UpdateData(ITalkLogData? data)
    {
        if (data is null || data == prevData)
            return false;
        prevData = data;
        return data switch
        {
            MewkinTalkLogDataBase words => SetupMewkinTalkLog(words),
            SelectTalkLogData answer => SetupSelectTalkLog(answer),
            _ => false,
        };
    }

    bool SetupMewkinTalkLog(MewkinTalkLogDataBase words)
    {
        ShowRow(messageRow);
        // Clears the picture of the entry before. It has to precede LoadIcon, whose callback may
        // come at once.
        ShowIcon(null);
        words.LoadIcon(icon =>
        {
            // By the time the icon comes, the row may be gone or show another entry.
            if (this.IsAlive() && prevData == words)
                ShowIcon(icon);
        });
        (mewkinMessageText.Text, mewkinNameText.Text) = (words.Message, words.Name);
        // Measured after the text is set. A preferred height of 100 makes 228 and is raised to
        // 296; one of 200 makes 328.
        return SetHeight(Math.Max(Layout.Preferred(mewkinMessageText.Owner.RectTransform, 1) + MessageMargin, MinMessageHeight));
    }

    bool SetupSelectTalkLog(SelectTalkLogData answer)
    {
        ShowRow(selectRow);
        selectMessageText.Text = answer.Message;
        return SetHeight(Layout.Preferred(selectMessageText.Owner.RectTransform, 1) + SelectMargin);
    }

    void ShowRow(SceneObject row)
    {
        messageRow.SetActive(row == messageRow);
        selectRow.SetActive(row == selectRow);
    }

    void ShowIcon(Sprite? icon) => (mewkinIconImage.Sprite, mewkinIconImage.Enabled) = (icon, icon is not null);

    bool SetHeight(float height)
    {
        if (RectTransform.Size.Y == height)
            return false;
        RectTransform.SizeDelta = RectTransform.SizeDelta with { Y = height };
        return true;
    }
}
