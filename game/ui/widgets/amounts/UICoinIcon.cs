using Engine.Rendering;
using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>A picture that looks different in every area, such as its coin.</summary>
public abstract class AreaIcon : Component
{
    const int None = -1;

    int currentAreaId = None;

    protected abstract Image Picture { get; }
    protected abstract string SpriteName { get; }

    /// <summary>Shown where the area has no picture of its own.</summary>
    protected abstract Sprite? Common { get; }

    protected override void OnStart() => UpdateIcon();

    /// <summary>Looks for the picture again only when the player is somewhere else.</summary>
    public void UpdateIcon()
    {
        if (!ServerDataManager.IsValid)
            return;
        if (PlayerArea.Id is var areaId && areaId == currentAreaId)
            return;
        currentAreaId = areaId;
        Load(areaId).Forget();
    }

    async Task Load(int areaId)
    {
        var pictures = await AreaImageResourceHolder.WaitForCurrent(DestroyToken);
        if (IsGone || areaId != currentAreaId)
            return;
        var own = pictures.GetSprite(SpriteName);
        if ((own ?? Common) is { } sprite)
            Picture.Sprite = sprite;
        if (own is null)
            currentAreaId = None;
    }
}

public sealed class UICoinIcon : AreaIcon
{
    public enum Size { S = 0, M = 1 }

    public Size coinSize;
    public Image? coinImage;

    protected override Image Picture => coinImage ??= Get<Image>()!;
    protected override string SpriteName => GetSpriteName(coinSize);
    protected override Sprite? Common => CommonUI.I.CoinSprite;

    public static string GetSpriteName(Size size) => $"UI_Icon_Coin_{size}";
}
