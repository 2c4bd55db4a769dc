using Engine.Rendering;

namespace Mewkin2;

/// <summary>Sizes of the picture, and models that are drawn above everything for a while.</summary>
public static class RenderingUtility
{
    static readonly int _MostTop = Shader.Id("_MostTop");
    static readonly int _Receive_Shadows = Shader.Id("_Receive_Shadows");
    static readonly string[] keywords = ["_RECEIVE_SHADOWS_ON", "_RECEIVE_SHADOWS_OFF", "_RECEIVE_SHADOWS_FARONLY"];

    /// <summary>Undoes something when it is disposed.</summary>
    public readonly record struct DisposeActionWrapper(Action? Action) : IDisposable
    {
        public void Dispose() => Action?.Invoke();
    }

    public static Vector2Int GetScreenSize() => new(Display.Width, Display.Height);

    /// <summary>The window is the whole device for the game.</summary>
    public static Vector2Int GetDeviceScreenSize() => GetScreenSize();

    /// <summary>The size in which the island is drawn.</summary>
    public static Vector2Int GetWorldResolution()
    {
        var size = Camera.Main?.PixelSize ?? Display.Size;
        return new Vector2Int((int)size.X, (int)size.Y);
    }

    /// <summary>Only the longer side is limited.</summary>
    public static Vector2Int CalculateResolutionFitAspect(int width, int height, int maxWidth, int maxHeight)
    {
        if (maxWidth >= width && maxHeight >= height)
            return new Vector2Int(width, height);
        return width > height ? FitWidth(width, height, maxWidth) : FitHeight(width, height, maxHeight);
    }

    /// <param name="matchWidth">0 fits the width, 1 the height, between them a blend.</param>
    /// <param name="width">Before.</param>
    /// <param name="height">Before.</param>
    /// <param name="maxWidth">At most.</param>
    /// <param name="maxHeight">At most.</param>
    public static Vector2Int CalculateResolutionMatchWidthOrHeight(float matchWidth, int width, int height, int maxWidth, int maxHeight)
    {
        var byWidth = FitWidth(width, height, maxWidth);
        var byHeight = FitHeight(width, height, maxHeight);
        var share = Math.Clamp(matchWidth, 0, 1);
        return new Vector2Int(Round(float.Lerp(byWidth.X, byHeight.X, share)), Round(float.Lerp(byWidth.Y, byHeight.Y, share)));
    }

    static Vector2Int FitWidth(int width, int height, int maxWidth)
    {
        var fitted = Math.Min(width, maxWidth);
        return new Vector2Int(fitted, Round((float)height / width * fitted));
    }

    static Vector2Int FitHeight(int width, int height, int maxHeight)
    {
        var fitted = Math.Min(height, maxHeight);
        return new Vector2Int(Round((float)width / height * fitted), fitted);
    }

    static int Round(float value) => (int)MathF.Round(value);

    /// <summary>Draws a model above everything and without shadows on it, until the result is disposed.</summary>
    public static DisposeActionWrapper SetMostTopMaterialParameters(SceneObject root)
    {
        Action? restore = null;
        foreach (var renderer in root.FindAll<Renderer>())
            foreach (var material in renderer.Materials)
            {
                if (material is null)
                    continue;
                if (material.Has(_MostTop))
                    restore += Change(material, _MostTop, 1);
                else
                    Faults.Warn($"shader has not _MostTop. ({root.Name}>{renderer.Owner.Name}:{material.Name})");
                if (material.Has(_Receive_Shadows))
                    restore += Change(material, _Receive_Shadows, 0);
                if (Array.Find(keywords, material.IsEnabled) is not { } before)
                    continue;
                restore += () => EnableOnly(material, before);
                EnableOnly(material, "_RECEIVE_SHADOWS_OFF");
            }
        return new DisposeActionWrapper(restore);
    }

    static Action Change(Material material, int value, float amount)
    {
        var before = material.GetFloat(value);
        material.Set(value, amount);
        return () => material.Set(value, before);
    }

    static void EnableOnly(Material material, string keyword)
    {
        foreach (var name in keywords)
            material.Switch(name, name == keyword);
    }
}
