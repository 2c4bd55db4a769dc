namespace Mewkin2;

/// <summary>The island, above which every feature opens its own scene.</summary>
public sealed partial class InGameScene : AppGameScene
{
    protected override void OnReturnTitle() => Change<BootScene>().Forget();
}
