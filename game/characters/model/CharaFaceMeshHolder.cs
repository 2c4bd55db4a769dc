using Engine.Rendering;

namespace Mewkin2;

/// <summary>
/// The faces of all Mewkins: a mesh for each cell of the sheets of eyes and mouths.
/// </summary>
public sealed class CharaFaceMeshHolder(Mesh eyeBaseMesh, Mesh mouthBaseMesh) : IDisposable
{
    public static readonly Vector2Int EyeMatxixSize = new(2, 8);
    public static readonly Vector2Int MouthMatxixSize = new(2, 4);

    readonly Sheet eyeMeshes = new(eyeBaseMesh, EyeMatxixSize), mouthMeshes = new(mouthBaseMesh, MouthMatxixSize);

    public Mesh GetEye(EyeFacialExpression expression) => eyeMeshes[(int)expression - 1];
    public Mesh GetMouth(MouthFacialExpression expression) => mouthMeshes[(int)expression - 1];

    /// <summary>The cell at a place of the sheet, in shares of its width and height.</summary>
    public Mesh GetEye(float u, float v) => eyeMeshes.At(u, v);

    /// <inheritdoc cref="GetEye(float, float)"/>
    public Mesh GetMouth(float u, float v) => mouthMeshes.At(u, v);

    public void Dispose()
    {
        eyeMeshes.Dispose();
        mouthMeshes.Dispose();
    }

    /// <summary>Cells run down the first column, then down the second. The base mesh shows the first one.</summary>
    sealed class Sheet(Mesh source, Vector2Int size)
    {
        readonly Mesh[] cells = [.. Enumerable.Range(0, size.X * size.Y).Select(cell => Make(source, size, cell / size.Y, cell % size.Y))];

        public Mesh this[int cell] => cells[cell];

        public Mesh At(float u, float v)
        {
            var column = (int)Math.Round((double)(u - MathF.Floor(u)) * size.X) % size.X;
            var down = MathF.Floor(v) - v + 1f;
            var row = (int)Math.Round((double)(down - MathF.Floor(down)) * size.Y) % size.Y;
            return this[column * size.Y + row];
        }

        static Mesh Make(Mesh source, Vector2Int size, int column, int row)
        {
            var cell = source.Copy();
            cell.Name = $"{source.Name} #{column},{row}";
            var shift = new Vector2((float)column / size.X, -(float)row / size.Y);
            for (var i = 0; i < cell.Uvs.Length; i++)
                cell.Uvs[i] += shift;
            cell.Changed();
            return cell;
        }

        public void Dispose()
        {
            foreach (var cell in cells)
                cell.Destroy();
        }
    }
}
