using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>A card with one who would like to come, in a certain coat.</summary>
public sealed class UIMewkinShopThumbnail : Component
{
    public UIMewkinManekin mewkin = null!;

    // A card has what its screen doesn't show elsewhere.
    public Image? rarityIcon;
    public Label? nameText;
    public SceneObject? selectedFrame;

    /// <summary>Degrees for each unit of the layout that a finger moves.</summary>
    public float rotateValue = 0.6f;

    public void Setup(Chara chara, int skinId, string name, bool isSelected)
    {
        mewkin.Setup(new UIMewkinManekin.Param { CharaId = chara.CharaId, SkinId = skinId, ModelSet = chara.CharaModelSet });
        rarityIcon?.Sprite = CommonUI.I.GetCharaRaritySprite(chara.Rarity);
        nameText?.Text = name;
        SetSelected(isSelected);
    }

    public void SetSelected(bool isSelected) => selectedFrame?.SetActiveCheck(isSelected);

    public void AddCaptureImageRotationY(float rotation)
    {
        if (mewkin.Mewkin.OrNull() is { } shown)
            shown.CachedTransform.LocalRotation *= Quaternion.CreateFromAxisAngle(Vector3.UnitY, rotation * rotateValue * MathF.PI / 180);
    }
}
