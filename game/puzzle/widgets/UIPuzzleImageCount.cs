using Engine.Rendering;
using Engine.UI;
using UI.TweenAnimation;

namespace Mewkin2;

/// <summary>A number put together from pictures of its digits.</summary>
public sealed class UIPuzzleImageCount : Component
{
    public enum AnimType
    {
        GradeUp = 0,
        Finish = 1,
    }

    /// <summary>Holds an image for each place, in the order of reading.</summary>
    public RectTransform countRoot = null!;

    /// <summary>0 to 9; ten more where every other place looks different.</summary>
    public Sprite[] digits = [];

    public Canvas canvas = null!;
    public SimpleTweenSequencePlayer animationPlayer = null!;

    Vector3 defaultPos;

    public bool IsChangePos { get; set; } = true;

    protected override void OnCreate() => defaultPos = Transform.LocalPosition;

    public void Show(Vector2 position, int count, bool mix)
    {
        Draw(countRoot, digits, count, mix);
        if (IsChangePos)
        {
            var shift = defaultPos * (Transform.Parent?.LossyScale ?? Vector3.One);
            Transform.Position = new Vector3(position.X + shift.X, position.Y + shift.Y, 0);
        }
        Layout.RebuildNow(countRoot);
    }

    /// <summary>Leading digits come first; there are none for 0, and none beyond the images.</summary>
    public static void Draw(Transform root, Sprite[] digits, int count, bool mix)
    {
        var text = count > 0 ? count.ToString() : "";
        for (var i = 0; i < root.ChildCount; i++)
        {
            var image = root.Child(i).Owner.Get<Image>()!;
            image.Owner.SetActiveCheck(i < text.Length);
            if (i < text.Length && text[i] - '0' + (mix && i % 2 == 0 ? 10 : 0) is var digit && digit < digits.Length)
                image.Sprite = digits[digit];
        }
    }

    public void SetEnable(bool enable)
    {
        canvas.Enabled = enable;
        if (enable)
            ResetImage();
    }

    public void ResetImage()
    {
        foreach (var image in Owner.FindAll<Image>(inactive: true))
            (image.Transform.LocalScale, image.Color) = (Vector3.One, Color.White);
    }

    public void PlayTween(AnimType type, Action? onComplete = null)
        => animationPlayer.Play(new TweenAnimationPlayParameter { targetDataIndex = (int)type, onEnd = onComplete });
}
