using System.Collections;
using Engine.UI;

namespace Mewkin2;

/// <summary>A Mewkin's name, which leads to everything about it. Any touch of the field takes it away.</summary>
public sealed class UICharaDetailIcon : UICharaBalloonBase
{
    public sealed record Param(PlayerMewkin Target);

    public Label label = null!;

    Param? param;

    public override int ShowPriority => (int)MewkinBalloonPriority.Max;
    public override MewkinBase? Target => param?.Target;

    protected override IEnumerator? OnOpen(object? param)
    {
        this.param = (Param)param!;
        label.Text = ((IMewkinData)this.param.Target.Data).CharaName;
        InputManager.OnTapDownGlobal += OnTapDown;
        return Begin();
    }

    void OnTapDown(Vector2 position, SceneObject? touched) => Close();

    protected override void OnReturned()
    {
        InputManager.OnTapDownGlobal -= OnTapDown;
        base.OnReturned();
    }

    protected override bool CanVisible() => CanShow() && IsInGameScene;

    public override void OnClick()
    {
        if (param is not null)
            UIOpen.OpenMewkinDetail(new UIMewkinDetail.Param { mewkinData = param.Target.Data });
        Close();
    }
}
