using Engine.Rendering;

namespace Mewkin2;

/// <summary>A thing that the item screens show with its amount and its end.</summary>
public interface IExItemData
{
    int ItemAmount { get; }
    DateTime ItemExpireAt { get; }
    Sprite? ItemSprite { get; }
}
