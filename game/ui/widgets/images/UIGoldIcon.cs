using Engine.UI;

namespace Mewkin2;

/// <summary>A ruby: a bought one, a free one, or both together.</summary>
public sealed partial class UIGoldIcon : Component
{
    /// <summary>The icon shows its type as soon as it is there.</summary>
    public bool isAwakeSetType;
    public Type type;
    public Image? image;

    public Image? Image => image;

    protected override void OnCreate()
    {
        Init();
        if (isAwakeSetType)
            SetIcon(type);
    }

    public void Init() => image ??= Get<Image>();

    public void SetIcon(Type type)
    {
        Init();
        if (image is null)
            return;
        var sprite = CommonUI.IsValid ? CommonUI.I.GetGoldSprite(this.type = type) : null;
        image.Enabled = sprite is not null;
        if (sprite is not null)
            image.Sprite = sprite;
    }
}
