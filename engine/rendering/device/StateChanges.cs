using Silk.NET.OpenGL;

namespace Engine.Rendering;

/// <summary>The calls that lead from one <see cref="DrawState"/> to the next.</summary>
static class StateChanges
{
    public static void Apply(GL gl, DrawState? from, in DrawState to)
    {
        if (from?.Blend != to.Blend)
            SetBlend(gl, to.Blend);
        if (from?.DepthTest != to.DepthTest || from?.DepthWrite != to.DepthWrite)
        {
            Switch(gl, EnableCap.DepthTest, to.DepthTest != Compare.Always || to.DepthWrite);
            gl.DepthFunc((DepthFunction)Function(to.DepthTest));
            gl.DepthMask(to.DepthWrite);
        }
        if (from?.Cull != to.Cull)
        {
            Switch(gl, EnableCap.CullFace, to.Cull != Cull.None);
            gl.CullFace(to.Cull == Cull.Front ? TriangleFace.Front : TriangleFace.Back);
        }
        if (from?.HideColor != to.HideColor)
            gl.ColorMask(!to.HideColor, !to.HideColor, !to.HideColor, !to.HideColor);
        if (from is null || from.Value.Stencil != to.Stencil)
            SetStencil(gl, to.Stencil);
    }

    static void SetBlend(GL gl, Blend blend)
    {
        Switch(gl, EnableCap.Blend, blend != Blend.None);
        switch (blend)
        {
            // Alpha adds up, so that a layer drawn into a texture of its own can be laid over others later.
            case Blend.Alpha:
                gl.BlendFuncSeparate(
                    BlendingFactor.SrcAlpha, BlendingFactor.OneMinusSrcAlpha, BlendingFactor.One,
                    BlendingFactor.OneMinusSrcAlpha);
                break;
            case Blend.Premultiplied:
                gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
                break;
            case Blend.Add:
                gl.BlendFuncSeparate(BlendingFactor.SrcAlpha, BlendingFactor.One, BlendingFactor.Zero, BlendingFactor.One);
                break;
            case Blend.Multiply:
                gl.BlendFuncSeparate(BlendingFactor.DstColor, BlendingFactor.Zero, BlendingFactor.Zero, BlendingFactor.One);
                break;
        }
    }

    static void SetStencil(GL gl, StencilRule? stencil)
    {
        Switch(gl, EnableCap.StencilTest, stencil is not null);
        if (stencil is not { } rule)
            return;
        gl.StencilFunc((StencilFunction)Function(rule.Test), rule.Reference, rule.ReadMask);
        gl.StencilMask(rule.WriteMask);
        gl.StencilOp(Silk.NET.OpenGL.StencilOp.Keep, Silk.NET.OpenGL.StencilOp.Keep, rule.OnPass switch
        {
            StencilOp.Replace => Silk.NET.OpenGL.StencilOp.Replace,
            StencilOp.Increase => Silk.NET.OpenGL.StencilOp.Incr,
            StencilOp.Decrease => Silk.NET.OpenGL.StencilOp.Decr,
            StencilOp.Zero => Silk.NET.OpenGL.StencilOp.Zero,
            _ => Silk.NET.OpenGL.StencilOp.Keep,
        });
    }

    static GLEnum Function(Compare compare) => compare switch
    {
        Compare.Less => GLEnum.Less,
        Compare.LessEqual => GLEnum.Lequal,
        Compare.Equal => GLEnum.Equal,
        Compare.GreaterEqual => GLEnum.Gequal,
        Compare.Greater => GLEnum.Greater,
        Compare.NotEqual => GLEnum.Notequal,
        Compare.Never => GLEnum.Never,
        _ => GLEnum.Always,
    };

    static void Switch(GL gl, EnableCap what, bool on)
    {
        if (on)
            gl.Enable(what);
        else
            gl.Disable(what);
    }
}
