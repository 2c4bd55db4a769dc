using Mewkin2.Net;

namespace Mewkin2;

public partial class UIItemLackDialog
{
    /// <summary>What the player was about to do.</summary>
    public enum Type
    {
        Normal = 0,
        CropMaterial = 1,
        NotEnoghMaterial = 2,
        MoveArea = 3,
        NotEnoughToken = 4,
        FixedFacility = 5,
    }

    /// <summary>Where a button leads.</summary>
    public enum ButtonType
    {
        None = 0,
        Shop = 1,
        Puzzle = 2,
        Store = 3,
        Facility = 4,
        Ruby = 5,
        Shipping = 6,
        PaidRuby = 7,
        Fishing = 8,
        ObjectiveMission = 9,
        Token = 10,
        Expedition = 11,
    }

    public sealed class Param : AppUIStackerDefaultParam
    {
        public Type Type { get; set; }
        public ItemCategory ItemCategory { get; set; } = ItemCategory.Item;
        public int ItemId { get; set; }
        public int NeedCount { get; set; }

        /// <summary>The coins that count; below 1 those of the current area do.</summary>
        public int ItemAmount { get; set; }

        /// <summary>Asked for within a facility's own screen.</summary>
        public bool IsFromFacility { get; set; }

        /// <summary>The player wants to go there. Whoever opened the dialog closes it and leads on.</summary>
        public Action<TransitionParam>? OnClickOK { get; set; }
        public Action? OnClose { get; set; }

        /// <summary>With <see cref="ButtonType.PaidRuby"/> only bought rubies count.</summary>
        public ButtonType ButtonType { get; set; }

        public Item? Item => ServerDataManager.I.Item.Get(ItemId);

        public Param() => IsDialog = true;
    }

    /// <summary>Where the player wants to go, and what for.</summary>
    public sealed class TransitionParam
    {
        public ButtonType Type { get; set; }

        /// <summary>Of the facility, if the way leads to a certain one.</summary>
        public int Id { get; set; } = -1;
        public int ItemId { get; set; } = -1;
        public ItemCategory ItemCategory { get; set; }
        public int NeedCount { get; set; }
        public Action? OnCloseRubyShop { get; set; }

        /// <summary>Where the player lacked it, and may want to go back to.</summary>
        public UIItemCollecting.ReturnTransitionParam? ReturnTransitionParam { get; set; }

        public TransitionParam() { }

        public TransitionParam(ButtonType type, int id, int itemId, ItemCategory itemCategory, int needCount)
        {
            Type = type;
            Id = id;
            ItemId = itemId;
            ItemCategory = itemCategory;
            NeedCount = needCount;
        }
    }
}
