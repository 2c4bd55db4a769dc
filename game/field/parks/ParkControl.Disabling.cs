namespace Mewkin2;

// Where the ground of a park can't carry anything.
public sealed partial class ParkControl
{
    /// <summary>Marks the corners between the squares of a park: nothing stands around those that are true.</summary>
    [Serializable]
    public sealed class DisableGrid
    {
        public bool[] grids = [];
        public int Width, Height;

        public DisableGrid() { }

        public DisableGrid(int height, int width, bool isDefaultDisable)
        {
            (Height, Width, grids) = (height, width, new bool[height * width]);
            Array.Fill(grids, isDefaultDisable);
        }

        public bool this[int y, int x]
        {
            get => grids[x + y * Width];
            set => grids[x + y * Width] = value;
        }
    }

    /// <param name="isDefaultDisable">Nothing can stand anywhere until corners are freed.</param>
    public void CreateDisableGridArray(bool isDefaultDisable)
        => disableGridArray = new DisableGrid(CrossHeight, CrossWidth, isDefaultDisable);

    public void AddDisableGrid(int y, int x) => disableGridArray![y, x] = true;
    public void RemoveDisableGrid(int y, int x) => disableGridArray![y, x] = false;
}
