using System.Numerics;
using Engine.Input;
using Engine.UI;

namespace Engine.Tests.UI;

/// <summary>A fresh world with one canvas whose units are pixels, and a hand to touch it.</summary>
sealed class Stage
{
    public Stage(int width = 1000, int height = 1000)
    {
        Display.Set(width, height);
        World = new World();
        Canvas = SceneObject.Rect("Canvas").Add<Canvas>();
        Canvas.Reference = new Vector2(width, height);
        Step();
    }

    public World World { get; }
    public Canvas Canvas { get; }
    public Hand Hand { get; } = new();

    public void Step(int frames = 1)
    {
        for (var i = 0; i < frames; i++)
            World.Step(1 / 30f);
    }

    /// <summary>Frames until the hand has done what it was told, and one more for what follows from it.</summary>
    public void Play(Hand hand)
    {
        while (!hand.Done)
            Step();
        Step();
    }

    /// <summary>A rectangle by its lower left corner and size.</summary>
    public RectTransform Box(string name, float x, float y, float width, float height, Transform? parent = null)
    {
        var rect = SceneObject.Rect(name, parent ?? Canvas.Transform).RectTransform;
        rect.Pin(Vector2.Zero, new Vector2(x, y), new Vector2(width, height));
        return rect;
    }

    public T Box<T>(string name, float x, float y, float width, float height, Transform? parent = null) where T : Component
        => Box(name, x, y, width, height, parent).Owner.Add<T>();
}
