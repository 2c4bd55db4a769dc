/*
 * Shows the running number of taps at the place of a large find. OnOpen reads that place once, so
 * the number stays put whatever the owner does later, and ChangeCount then gets each new total.
 */
using System.Collections;
using Engine.UI;
using UI.TweenAnimation;

namespace Mewkin2;

/// <summary>Counts the taps on something large. The more there are, the prouder the number looks.</summary>
public sealed class UIFieldSpawnTapCount : WorldSpaceUIBase
{
    public sealed record Param(FieldSpawnObject Owner);

    [Serializable]
    public sealed class FontData
    {
        public Label TextCount = null!;

        /// <summary>Used for more taps than these.</summary>
        public int MinCount;
    }

    public Vector2 offset;
    public FontData[] fontDatas = [];
    public SimpleTweenSequencePlayer sequencePlayer = null!;

    Vector3 worldPosition;
    int prevCount;

    protected override IEnumerator? OnOpen(object? param)
    {
        (worldPosition, prevCount) = (((Param)param!).Owner.CachedTransform.Position, 0);
        return null;
    }

    protected override Vector3 GetWorldPosition() => worldPosition;
    protected override Vector2 GetScreenOffset() => offset;

    public void ChangeCount(int count)
    {
        // The last match wins, so fontDatas must be sorted by rising MinCount. With 0, 10 and 30,
        // a count of 10 still takes the first and 11 the second. When none matches, all labels are
        // hidden.
        var chosen = Array.FindLast(fontDatas, font => font.MinCount < count);
        foreach (var font in fontDatas)
            font.TextCount.Owner.SetActive(font == chosen);
        chosen?.TextCount.Text = count.ToString();
        if (count != prevCount)
            sequencePlayer.Play(0);
        prevCount = count;
    }
}
