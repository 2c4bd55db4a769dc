using Silk.NET.OpenGL;

namespace Engine.Rendering;

public enum VertexKind
{
    Float,
    /// <summary>Bytes that the shader sees as 0 to 1.</summary>
    UnitByte,
    /// <summary>Bytes that the shader sees as whole numbers.</summary>
    Byte,
}

/// <summary>One input of a vertex shader: its location there, and where it stands within a vertex.</summary>
public readonly record struct VertexInput(uint Location, int Components, VertexKind Kind, int Offset);

/// <summary>Ties buffers to the inputs of a vertex shader.</summary>
public sealed class VertexArray : IDisposable
{
    readonly GraphicsDevice device;
    readonly uint handle;

    /// <summary>Inputs that are read already, a bit each. They need only be pointed elsewhere.</summary>
    uint known;

    public VertexArray(GraphicsDevice device, GpuBuffer? indices = null)
    {
        this.device = device;
        handle = device.Gl.GenVertexArray();
        if (indices is null)
            return;
        Use();
        device.Gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, indices.Handle);
    }

    /// <summary>Reads these inputs from the buffer, once a vertex or once an instance.</summary>
    public VertexArray Read(GpuBuffer vertices, int stride, ReadOnlySpan<VertexInput> inputs, bool instanced = false, int start = 0)
    {
        Use();
        device.Gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertices.Handle);
        foreach (var input in inputs)
        {
            Point(input, stride, start + input.Offset);
            var bit = 1u << (int)input.Location;
            if ((known & bit) != 0)
                continue;
            known |= bit;
            device.Gl.EnableVertexAttribArray(input.Location);
            device.Gl.VertexAttribDivisor(input.Location, instanced ? 1u : 0u);
        }
        return this;
    }

    unsafe void Point(in VertexInput input, int stride, int offset)
    {
        if (input.Kind == VertexKind.Byte)
            device.Gl.VertexAttribIPointer(input.Location, input.Components, VertexAttribIType.UnsignedByte, (uint)stride, (void*)offset);
        else if (input.Kind == VertexKind.UnitByte)
            device.Gl.VertexAttribPointer(
                input.Location, input.Components, VertexAttribPointerType.UnsignedByte, true, (uint)stride, (void*)offset);
        else
            device.Gl.VertexAttribPointer(
                input.Location, input.Components, VertexAttribPointerType.Float, false, (uint)stride, (void*)offset);
    }

    public void Use() => device.BindVertexArray(handle);

    public void Dispose()
    {
        if (device != GraphicsDevice.Current)
            return;
        device.BindVertexArray(0);
        device.Gl.DeleteVertexArray(handle);
    }
}
