using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Shows below the finger what it has taken off the shelf.</summary>
public sealed class UIApplyObjectIcon : Component
{
    /// <param name="OnDrag">Called in every frame with the finger's place on the screen.</param>
    /// <param name="OnCancel">The finger has gone.</param>
    public sealed record Param(Action<Vector2> OnDrag, Action OnCancel);

    public UIThumbnailBase icon = null!;

    Param param = null!;

    public void Setup(Param param) => this.param = param;

    public void Show(IIconRecord picture)
    {
        icon.SetIcon(picture);
        Owner.SetActiveCheck(true);
        Follow();
    }

    public void Hide() => Owner.SetActiveCheck(false);

    void Follow() => Owner.RectTransform.Position = new Vector3(InputManager.GetTouchPosition(), 0);

    protected override void OnUpdate()
    {
        if (!InputManager.IsTouching)
        {
            param.OnCancel();
            return;
        }
        Follow();
        param.OnDrag(InputManager.GetTouchPosition());
    }
}
