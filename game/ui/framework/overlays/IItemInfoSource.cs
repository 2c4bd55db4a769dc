using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>A widget that knows what it shows: a reward, a ticket.</summary>
public interface IItemInfoSource
{
    IItemInfo? ShownItem { get; }
}

/// <summary>A thumbnail, whose icon tells by its name what it shows.</summary>
public interface IIconHolder
{
    Image? IconImage { get; }
}
