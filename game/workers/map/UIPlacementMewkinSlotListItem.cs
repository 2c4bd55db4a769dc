using Engine.UI;

namespace Mewkin2;

/// <summary>A place for a worker: the face of whoever has it, or an empty socket.</summary>
public sealed class UIPlacementMewkinSlotListItem : Component
{
    public SceneObject enableRoot = null!;
    public SceneObject emptyRoot = null!;
    public Mewkin2DIcon mewkinIcon = null!;

    /// <summary>Coloured by how rare the Mewkin is.</summary>
    public Image rarityFrame = null!;

    /// <summary>The common ones first.</summary>
    public Color[] rarityColors = [];

    /// <summary>Glows while nobody is missing in the whole house.</summary>
    public SceneObject fullEffect = null!;

    /// <summary>From as far away as possible, and from as near.</summary>
    public float defaultSize = 110f, largeSize = 200f;

    public PlayerMewkin? Mewkin { get; private set; }

    public void Setup(PlayerMewkin? mewkin)
    {
        Mewkin = mewkin;
        enableRoot.SetActive(mewkin is not null);
        emptyRoot.SetActive(mewkin is null);
        if (mewkin is null)
            return;
        mewkinIcon.Setup(mewkin.Data);
        if (((IMewkinData)mewkin.Data).CharaMaster is { } chara)
            rarityFrame.Color = rarityColors[Math.Clamp((int)chara.Rarity - 1, 0, rarityColors.Length - 1)];
    }

    public void EnableFullEffect(bool isOn) => fullEffect.SetActiveCheck(isOn);

    /// <param name="near">From 0, far away, to 1.</param>
    public void UpdateSizeRate(float near) => Owner.RectTransform.Size = new Vector2(float.Lerp(defaultSize, largeSize, near));
}
