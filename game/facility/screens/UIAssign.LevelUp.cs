namespace Mewkin2;

public sealed partial class UIAssign
{
    bool isLevelUpDirector = false;
    public void OnClickLevelupButton() { }
    public void OnClickLevelUpBuildReturn() { }
    public void SkipLevelUpBuildReturn() { }
}
