namespace Mewkin2;

/// <summary>The motions that only wearers of a series of clothes have. The folder of the characters fills it.</summary>
public partial class UniqueClothesActionData : DataAsset;
