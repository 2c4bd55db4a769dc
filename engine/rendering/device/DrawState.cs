namespace Engine.Rendering;

/// <summary>How a picture is laid over what is there. Colours have straight alpha unless they are premultiplied.</summary>
public enum Blend { None, Alpha, Premultiplied, Add, Multiply }

public enum Compare { Always, Less, LessEqual, Equal, GreaterEqual, Greater, NotEqual, Never }

public enum Cull { Back, Front, None }

public enum StencilOp { Keep, Replace, Increase, Decrease, Zero }

/// <summary>Draws where the stencil passes the test, and then writes to it.</summary>
public readonly record struct StencilRule(
    Compare Test, byte Reference, byte ReadMask = 255, StencilOp OnPass = StencilOp.Keep, byte WriteMask = 255);

/// <summary>The fixed settings of a draw call. The default draws opaque on top of everything, front faces only.</summary>
public readonly record struct DrawState
{
    public Blend Blend { get; init; }
    public Compare DepthTest { get; init; }
    public bool DepthWrite { get; init; }
    public Cull Cull { get; init; }

    /// <summary>Leaves the colour alone: only depth and stencil are written.</summary>
    public bool HideColor { get; init; }

    public StencilRule? Stencil { get; init; }

    public static readonly DrawState Opaque = new() { DepthTest = Compare.LessEqual, DepthWrite = true };
    public static readonly DrawState Transparent = new() { DepthTest = Compare.LessEqual, Blend = Blend.Alpha };
    public static readonly DrawState Overlay = new() { Blend = Blend.Alpha, Cull = Cull.None };
}
