using Engine.UI;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Numbers that go round and round; the one that rests in the middle is chosen.</summary>
public sealed class UINumberWheel : ScrollView
{
    public sealed record Entry(UINumberWheel Wheel, int Index, int Number);

    /// <summary>The chosen one, and its neighbours.</summary>
    public const int Rows = 3;

    /// <summary>The player has turned another number to the middle.</summary>
    public event Action<int>? Chosen;

    Entry? middle;

    /// <summary>What merely happens to stand in the middle is nobody's choice.</summary>
    bool isTouched;

    public void Setup(int first, int last, int shown)
    {
        var count = last - first + 1;
        (isTouched, middle) = (false, null);
        Rebuild(Enumerable.Range(0, count)
            .Select(i => new Entry(this, i, first + (Math.Clamp(shown, first, last) - first - Rows / 2 + count + i) % count)));
    }

    public void TurnTo(int index)
    {
        Touch();
        // Faster than it snaps: the number that is still nearest to the middle would pull it back.
        ScrollTo((index + ItemCount) % ItemCount, 0.5f, finishSpeed: 200 * m_SnapPower);
    }

    public override void OnBeginDrag(PointerEvent e)
    {
        Touch();
        base.OnBeginDrag(e);
    }

    public override void OnWheel(PointerEvent e)
    {
        if (TakeNotches(e.Wheel.Y) is not 0 and var back)
            TurnTo((middle?.Index ?? 0) - Math.Sign(back));
    }

    void Touch()
    {
        isTouched = true;
        if (middle is not null)
            Chosen?.Invoke(middle.Number);
    }

    internal void OnMiddle(Entry entry)
    {
        if (entry == middle)
            return;
        middle = entry;
        if (!isTouched)
            return;
        SoundEffects.Play(SE_ID.UI_ArrowClick);
        Chosen?.Invoke(entry.Number);
    }
}

/// <summary>Smaller and paler the farther it is from the middle.</summary>
public sealed class UINumberWheelCell : ScrollViewItemBase<UINumberWheel.Entry>
{
    public Label numberText = null!;

    UINumberWheel.Entry? entry;

    public override bool UpdateData(UINumberWheel.Entry? data)
    {
        (entry, numberText.Text) = (data, $"{data?.Number}");
        return false;
    }

    public override void UpdateByVisibleRate(float rate)
    {
        var nearness = Math.Abs(rate);
        (numberText.Transform.LocalScale, numberText.Color) =
            (new Vector3(float.Lerp(0.65f, 1f, nearness)), numberText.Color.WithAlpha(float.Lerp(0.3f, 1f, nearness)));
        if (nearness > 1f - 1f / UINumberWheel.Rows)
            entry?.Wheel.OnMiddle(entry);
    }

    public void OnClick() => entry?.Wheel.TurnTo(entry.Index);
}
