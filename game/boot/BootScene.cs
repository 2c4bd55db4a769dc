namespace Mewkin2;

/// <summary>The first scene, to which every return to the title leads.</summary>
public sealed partial class BootScene : AppGameScene
{
    /// <summary>It is on its way there.</summary>
    protected override void OnReturnTitle() { }
}
