namespace Mewkin2;

/// <summary>What covers the screen while scenes change.</summary>
public readonly record struct FadeArgument(FadeArgument.ViewType viewType)
{
    public enum ViewType { None, White, Cloud }

    public static readonly FadeArgument Default = new(ViewType.White);
    public static readonly FadeArgument Cloud = new(ViewType.Cloud);
}
