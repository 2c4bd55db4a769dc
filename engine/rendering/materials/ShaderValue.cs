using System.Numerics;

namespace Engine.Rendering;

public enum ShaderValueKind { Float, Vector, Matrix, Texture }

/// <summary>A value that a shader declares. Those that change from instance to instance don't split a draw call.</summary>
public sealed record ShaderValue(int Id, string Name, ShaderValueKind Kind, Vector4 Default, bool PerInstance);
