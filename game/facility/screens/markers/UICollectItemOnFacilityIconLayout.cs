/*
 * Lays the active children on an arc whose top is the layout's own middle, and measures the
 * rectangle that they cover. Reload first counts them, since the count chooses the setting and
 * centres the fan, and then places them. It has to be called again whenever a child comes or goes;
 * the cells do so through Changed.
 */
using Engine.UI;

namespace Mewkin2;

/// <summary>Spreads its active children like cards in a hand.</summary>
public sealed class UICollectItemOnFacilityIconLayout : Component
{
    [Serializable]
    public class LayoutSetting
    {
        public float Radius;

        /// <summary>Degrees from one card to the next.</summary>
        public float Digree;

        /// <summary>From so many cards on.</summary>
        public int MinNum;
    }

    public LayoutSetting[] layoutSettings = [];

    /// <summary>What the cards cover together, around the layout's own middle.</summary>
    public Rect Room { get; private set; }

    public void Reload()
    {
        var count = 0;
        for (var i = 0; i < Transform.ChildCount; i++)
            count += Transform.Child(i).Owner.ActiveSelf ? 1 : 0;
        // The highest MinNum that the count reaches wins, whatever the order in the array. With
        // none reached, cards and Room stay as they were.
        var setting = layoutSettings.Where(one => one.MinNum <= count).MaxBy(static one => one.MinNum);
        if (setting is null || count == 0)
            return;
        var (place, min, max) = (0, new Vector2(float.PositiveInfinity), new Vector2(float.NegativeInfinity));
        for (var i = 0; i < Transform.ChildCount; i++)
        {
            var card = (RectTransform)Transform.Child(i);
            if (!card.Owner.ActiveSelf)
                continue;
            // Three cards at 20 degrees stand at 70, 90 and 110, so the first lies on the right.
            // Hidden ones take no place and leave no gap.
            var angle = 90f + setting.Digree * (place++ - (count - 1) / 2f);
            var (sine, cosine) = MathF.SinCos(float.DegreesToRadians(angle));
            card.LocalPosition = new Vector3(setting.Radius * cosine, setting.Radius * sine - setting.Radius, 0f);
            card.LocalEuler = new Vector3(0f, 0f, angle - 90f);
            var middle = new Vector2(card.LocalPosition.X, card.LocalPosition.Y);
            (min, max) = (Vector2.Min(min, middle - card.Size / 2f), Vector2.Max(max, middle + card.Size / 2f));
        }
        Room = Rect.FromMinMax(min, max);
    }
}
