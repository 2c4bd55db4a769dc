using Engine.Text;
using Engine.UI;

namespace Authoring.Screens;

/// <summary>Mewkins of flesh and blood among the images of a screen.</summary>
public static partial class Kit
{
    /// <summary>How high a Mewkin with a hat is, and how it is tilted towards the player.</summary>
    const float MewkinHeight = 1.22f, MewkinTilt = -8, FootHeight = 0.08f;

    /// <summary>One that stands on the lower edge of its place and fills it.</summary>
    public static UIMewkinManekin Mewkin(this SceneObject parent, string name, Place place)
    {
        var owner = parent.Box(name, place);
        var manekin = owner.Add<UIMewkinManekin>();
        manekin.mewkinPositionAnchor = owner.MewkinStand(place.Size.Y);
        manekin.groundShadow = owner.FindByName("Shadow");
        // Behind it, and there while it changes its clothes.
        var ground = manekin.mewkinBaseAnchor = owner.Box("Base", Place.Fill()).Transform;
        var stand = manekin.mewkinPositionAnchor;
        (ground.LocalPosition, ground.LocalScale, ground.LocalEuler) = (stand.LocalPosition, stand.LocalScale, stand.LocalEuler);
        manekin.mewkinBaseRoot = ground.Owner;
        ground.Owner.SetActive(false);
        return manekin;
    }

    /// <summary>Where a Mewkin's feet are, with its shadow.</summary>
    public static Transform MewkinStand(this SceneObject owner, float height)
    {
        var scale = height / MewkinHeight;
        owner.FootShadow(scale);
        var stand = owner.Box("Stand", new Place(
            new Vector2(0.5f, 0), new Vector2(0.5f, 0), new Vector2(0.5f), new Vector2(0, scale * FootHeight),
            default)).Transform;
        (stand.LocalScale, stand.LocalEuler) = (new Vector3(scale), new Vector3(MewkinTilt, 180, 0));
        return stand;
    }

    /// <summary>
    /// The same for one that is on the field or that somebody else made: <see cref="MewkinCaptureImage.ChangeMewkin"/> brings it here
    /// and takes it back.
    /// </summary>
    /// <param name="parent">Holds it.</param>
    /// <param name="name">Of the place.</param>
    /// <param name="place">As high as a Mewkin.</param>
    /// <param name="above">Room over its head, for one who jumps.</param>
    /// <param name="renderTextureId">Whose picture it is part of; screens above each other have numbers of their own.</param>
    public static MewkinCaptureImage LiveMewkin(
        this SceneObject parent, string name, Place place, float above = 0,
        int renderTextureId = MewkinUIManager.DefaultRenderTextureID)
    {
        var owner = parent.Box(name, place);
        var (height, scale) = (place.Size.Y, place.Size.Y / MewkinHeight);
        owner.FootShadow(scale);
        var picture = owner.Box("Live", Place.Fill(0, 0, 0, -above));
        picture.Add<RawImage>();
        var image = picture.Add<MewkinCaptureImage>();
        image.Aim(
            renderTextureId, new Vector2(0, scale * FootHeight - (height + above) / 2) / MewkinUIManager.LayoutUnits,
            new Vector3(MewkinTilt, 180, 0), scale / MewkinUIManager.LayoutUnits);
        return image;
    }

    /// <summary>Its body is turned aside by so many degrees, and it still looks the player in the eye.</summary>
    public static MewkinCaptureImage Turned(this MewkinCaptureImage image, float degrees)
    {
        image.SetRotation(image.Rotation + new Vector3(0, degrees, 0), -1f);
        image.isCameraAim = true;
        return image;
    }

    /// <summary>One that can be won.</summary>
    public static UILotteryMewkinCellParts MewkinPrize(this SceneObject parent, string name, Place place)
    {
        var owner = parent.Box(name, place);
        var prize = owner.Add<UILotteryMewkinCellParts>();
        prize.captureImage = owner.LiveMewkin("Place", Place.Center(0, 0, place.Size.X, place.Size.Y));
        prize.loadingItem = owner.LoadingMark("Loading", Place.Center(0, 0, 96, 96));
        return prize;
    }

    static void FootShadow(this SceneObject owner, float scale)
        => owner.Picture(
            "Shadow",
            new Place(
                new Vector2(0.5f, 0),
                new Vector2(0.5f, 0),
                new Vector2(0.5f),
                new Vector2(0, scale * FootHeight),
                new Vector2(scale * 0.62f, scale * 0.14f)),
            Skins.Get("disc"),
            Style.Shadow.WithAlpha(0.25f));

    /// <summary>A flat picture in its frame, with the name below.</summary>
    public static Mewkin2DIcon MewkinIcon(this SceneObject parent, string name, Place place)
        => parent.MewkinIcon<Mewkin2DIcon>(name, place);

    /// <summary>The same with what else its kind can show.</summary>
    public static T MewkinIcon<T>(this SceneObject parent, string name, Place place) where T : Mewkin2DIcon, new()
    {
        var owner = parent.Box(name, place);
        var icon = owner.Add<T>();
        icon.baseImage = owner.Surface("Frame", Place.Fill(0, 48, 0, 0), "well");
        icon.gradationImage = owner.Surface("Ground", Place.Fill(5, 53, 5, 5), "well");
        icon.image = owner.Picture("Picture", Place.Fill(6, 54, 6, 6), null);
        (icon.image.KeepAspect, icon.image.Enabled) = (true, false);
        icon.nameText = owner.Text(
            "Name", Place.Bottom(0, 44), "", (Style.Small with { Wrap = false, Overflow = TextOverflow.Shrink }).Centered());
        return icon;
    }
}
