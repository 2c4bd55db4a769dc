/*
 * Ties each item of the data to one of a few reused cells. An ItemHandler keeps its data and rect
 * for as long as the list stands, but holds a cell only between Show and Hide, while ItemPool
 * keeps the idle ones. ScrollView rents a cell for each item that comes into view, and Hide gives
 * it back. Items without a cell can still be laid out, since Place then changes the rect alone.
 */
using Engine.UI;
using Vorneth.CanvasUIExtension.Scroll;

namespace Vorneth.CanvasUIExtension;

public partial class ScrollView
{
    /// <summary>One item of the data: where it belongs, and the cell that shows it while it is in view.</summary>
    protected sealed class ItemHandler(Type dataType, object? data, Vector2 size) : IScrollViewLayoutItem
    {
        public Rect Rect { get; private set; } = new(0, 0, size.X, size.Y);
        public IScrollViewItemHandler? Item { get; private set; }
        public Type DataType { get; } = dataType;
        public object? Data { get; } = data;
        public bool IsVisible => Item is not null;

        public void SetPosition(Vector2 center, RectTransform content)
            => Place(Rect with { X = center.X - Rect.Width / 2, Y = center.Y - Rect.Height / 2 });

        public void Place(Rect rect)
        {
            Rect = rect;
            Item?.RectTransform.ApplyPosition(rect);
        }

        public void Show(IScrollViewItemHandler cell)
        {
            Item = cell;
            if (cell.UpdateData(Data))
                Layout.RebuildNow(cell.RectTransform);
            // The cell may still stand where its last item was. The rect keeps its old size here;
            // ScrollView.UpdateSize compares the two later and takes over the cell's.
            Place(Rect);
        }

        public void Hide(ItemPool pool)
        {
            // Without a cell nothing is returned, so TakeBackCells can call this for items out of
            // view as well.
            if (Item is { } cell)
                pool.Return(cell);
            Item = null;
        }
    }

    /// <summary>The cells that show nothing at present.</summary>
    protected sealed class ItemPool(SceneObject template, RectTransform parent)
    {
        readonly Stack<IScrollViewItemHandler> cells = new();

        public SceneObject Template { get; } = template;

        Vector2 cellSize;

        /// <summary>
        /// What an item takes that wasn't in view yet. Cells that are as large as
        /// their contents are tried out with the first one.
        /// </summary>
        public Vector2 SizeFor(object? item)
        {
            if (cellSize.X >= 1 && cellSize.Y >= 1)
                return cellSize;
            var cell = Rent();
            cell.UpdateData(item);
            Layout.RebuildNow(cell.RectTransform);
            // At least 1 each way, so the test above holds from now on and later items get this
            // size unmeasured: (200, 0) is kept as (200, 1).
            cellSize = Vector2.Max(cell.RectTransform.Size, Vector2.One);
            Return(cell);
            return cellSize;
        }

        public void Create(int count)
        {
            for (var i = 0; i < count; i++)
            {
                var copy = Template.Copy(parent);
                copy.SetActive(false);
                if (copy.Get<IScrollViewItemHandler>() is not { } cell)
                {
                    copy.Destroy();
                    throw new InvalidOperationException($"{Template.Name} has no cell component and can't be in a list");
                }
                // A copy smaller than 1 in either direction makes SizeFor measure a filled cell
                // instead.
                cellSize = cell.RectTransform.Size;
                cells.Push(cell);
            }
        }

        public IScrollViewItemHandler Rent()
        {
            // The pool grows by one when more items are in view than cells were created ahead.
            if (cells.Count == 0)
            {
                log.Warning("ScrollView stack is empty.");
                Create(1);
            }
            var cell = cells.Pop();
            cell.SetActive(true);
            return cell;
        }

        public void Return(IScrollViewItemHandler cell)
        {
            cell.SetActive(false);
            cells.Push(cell);
        }

        /// <summary>
        /// Reaches idle cells only: those in view must be hidden first, as in TakeBackCells, or
        /// destroyed by the caller, as in ScrollView.OnDestroy.
        /// </summary>
        public void DestroyAll()
        {
            while (cells.TryPop(out var cell))
                cell.Destroy();
        }
    }
}
