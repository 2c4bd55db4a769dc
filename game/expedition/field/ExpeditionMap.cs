using Engine.Rendering;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Hangs over the basket, rolled up until it is known where the friends go.</summary>
public sealed class ExpeditionMap : Component
{
    const float RollTime = 0.35f;
    static readonly Vector3 rolled = new(1f, 0.02f, 1f);

    /// <summary>All but the rod on which it is rolled.</summary>
    public Transform sheet = null!;
    public SpriteRenderer picture = null!;

    ITripDestination? place;
    Tween? rolling;

    protected override void OnCreate() => sheet.LocalScale = rolled;

    /// <param name="place">None rolls it up.</param>
    public void Unfold(ITripDestination? place)
    {
        if (place == this.place)
            return;
        this.place = place;
        rolling?.Kill();
        if (place is null)
            rolling = sheet.ScaleTo(rolled, RollTime).Ease(Ease.InOutQuad).EndWith(this);
        else
            Show(place).Forget();
    }

    async Task Show(ITripDestination place)
    {
        var icon = await ServiceLocator<IContentLoader>.Instance.FindAsync<Sprite>(place.GetIconPath());
        if (!this.IsAlive() || place != this.place)
            return;
        picture.Sprite = icon;
        sheet.LocalScale = rolled;
        rolling = sheet.ScaleTo(1f, RollTime).Ease(Ease.OutBack).EndWith(this);
    }
}
