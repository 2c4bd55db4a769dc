using Engine.Particles;
using Engine.UI;
using UI.TweenAnimation;

namespace Authoring.Screens;

/// <summary>What the player gets flies through here.</summary>
static class HudFlights
{
    static readonly Color[] Sparks = [Style.Card, Style.Exp, Style.Coin, Style.Ruby]; // by the kind of trail

    public static UIItemInventory Make(SceneObject layer)
    {
        var inventory = layer.Add<UIItemInventory>();
        inventory.collectIconRoot = layer.Box("Waiting", Place.Fill()).RectTransform;
        inventory.collectIconTemplate = Dress(inventory.collectIconRoot.Owner.Box("Icon", Place.Center(0, 0, 110, 110)));
        inventory.collectItemGroupTemplate = MakeGroup(inventory.collectIconRoot.Owner);
        layer.Add<UIItemCollectingRoot>().collectRootTransform = [.. Enum.GetNames<UIItemCollectingRoot.ItemCollectRootType>().Select(
            kind => layer.Box($"{kind}Flights", Place.Fill()).RectTransform)];
        return inventory;
    }

    /// <summary>Something that the player gets, as it flies.</summary>
    public static UIItemCollectIcon Dress(SceneObject box)
    {
        var icon = box.Add<UIItemCollectIcon>();
        icon.canvasGroup = icon.Owner.Add<CanvasGroup>();
        icon.canvasGroup.BlocksTouches = false;
        icon.trails = [.. Sparks.Select((color, i) => Trail(icon.Owner, $"Trail{i}", color))];
        icon.iconImage = icon.Owner.Picture("Image", Place.Fill(), null);
        icon.iconImage.KeepAspect = true;
        icon.following = icon.Owner.Add<UIItemCollectIconTargetFollowing>();
        // It leaves at once, and looks at the island only to begin.
        icon.following.Enabled = false;
        icon.animation = icon.Owner.Add<UIItemCollectIconAnimation>();
        icon.animation.boundsCurveY = Moves.Through((0, 0), (0.25f, 170), (0.5f, -60), (0.68f, 20), (0.84f, -60), (1, -60));
        // It draws back a little before it darts off.
        icon.animation.moveToTargetAnimationCurve = new Curve(new CurveKey(0, 0), new CurveKey(0.3f, -0.12f), new CurveKey(1, 1, 2.6f, 0));
        icon.animation.moveToTargetDuration = 0.55f;
        icon.Owner.SetActive(false);
        return icon;
    }

    /// <summary>A heap of coins over the house that they belong to.</summary>
    static UICollectItemGroup MakeGroup(SceneObject waiting)
    {
        var group = waiting.Box("Group", Place.Center(0, 0, 0, 0)).Add<UICollectItemGroup>();
        group.following = group.Owner.Add<UIItemCollectIconTargetFollowing>();
        var coins = group.waitingCoins = group.Owner.Box("Coins", Place.Center(0, 60, 140, 140));
        coins.Add<TouchArea>();
        coins.Add<Button>().Calls(group.OnTap);
        foreach (var (x, y) in ((float, float)[])[(-30, -12), (30, -12), (0, 22)])
            coins.Coin("Coin", Place.Center(x, y, 86, 86));
        coins.Add<SimpleTweenSequencePlayer>().list = [Moves.Bob(12, 1f)];
        coins.SetActive(false);
        group.Owner.SetActive(false);
        return group;
    }

    static UIItemCollectTrail Trail(SceneObject icon, string name, Color color)
    {
        var trail = icon.Box(name, Place.Center(0, 0, 100, 100)).Add<UIItemCollectTrail>();
        trail.particles = trail.Owner.Add<ParticleSystem>();
        (trail.particles.Loop, trail.particles.PlayOnEnable, trail.particles.LeavesBehind) = (true, false, true);
        trail.particles.Emitter = new Emitter
        {
            Sprites = [Skins.Get("disc")], Rate = 46, Colors = [color], Lifetime = (0.25f, 0.5f), Speed = (10, 60),
            Size = (14, 34), Shape = EmitterShape.Dome(24),
            SizeOverLife = Moves.Through((0, 1), (1, 0)),
        };
        trail.Owner.Add<ParticleRenderer>();
        trail.Owner.SetActive(false);
        return trail;
    }
}
