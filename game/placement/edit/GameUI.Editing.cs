/*
 * Adds the edit buttons to GameUI as a property with a saved backing field.
 */
namespace Mewkin2;

public sealed partial class GameUI
{
    [field: Saved]
    public UIEditButtons editButtons { get; set; } = null!;
}
