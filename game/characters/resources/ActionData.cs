namespace Mewkin2;

// Both are filled by the folder of the states.

/// <summary>How Mewkins answer a tap.</summary>
public partial class TapActionData : DataAsset;

/// <summary>Something that Mewkins do now and then.</summary>
public partial class RandomActionData : DataAsset;
