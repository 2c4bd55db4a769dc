namespace Mewkin2;

/// <summary>Where something can be had: the way there, and what the dialog says of it.</summary>
/// <param name="ButtonText">None for the way's usual words.</param>
/// <param name="FacilityId">The facility that makes it, or -1.</param>
public readonly record struct ItemHint(UIItemLackDialog.ButtonType Type, string Text = "", string? ButtonText = null, int FacilityId = -1);
