using Engine.UI;

namespace Mewkin2;

/// <summary>The box that takes in what is put away, with a place for houses and one for decorations.</summary>
public sealed class UIMultipleEditModeStorageTarget : Component
{
    [Serializable]
    public sealed class StorageTargetParam
    {
        public UIMultipleEditModeShelfTop.ViewType Type;

        /// <summary>Where such things fly.</summary>
        public RectTransform TargetRect = null!;

        /// <summary>Gives way when one of them arrives.</summary>
        public RectTransform IconRect = null!;
    }

    public StorageTargetParam[] storageTargetParams = [];

    public StorageTargetParam GetStorageTargetParam(bool isDeco)
        => Array.Find(
            storageTargetParams,
            slot => slot.Type == (isDeco ? UIMultipleEditModeShelfTop.ViewType.Deco : UIMultipleEditModeShelfTop.ViewType.Facility))!;
}
