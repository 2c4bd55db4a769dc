using Engine.UI;

namespace Mewkin2;

public sealed class UIPuzzlePauseMewkinCell : Component
{
    public Mewkin2DIcon mewkin2DIcon = null!;
    public Label skillText = null!;

    public void Setup(PlayerMewkin? mewkin)
    {
        if (mewkin?.MewkinData is not { } data)
            return;
        mewkin2DIcon.Setup(data);
        skillText.Text = "スキルなし";
    }
}
