namespace Mewkin2;

/// <summary>Asks the server what is new, brings everything up to date and lets the player in.</summary>
public sealed partial class TitleScene : AppGameScene
{
    protected override void OnReturnTitle() => Change<BootScene>().Forget();
}
