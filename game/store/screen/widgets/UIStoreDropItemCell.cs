namespace Mewkin2;

/// <summary>A thing on the counter of the store.</summary>
public sealed class UIStoreDropItemCell : UIDropItemCell;
