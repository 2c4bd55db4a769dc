/*
 * Draws the still pictures of the puzzle lesson, and lends its board and paw to the lesson's film.
 * Declare registers four pictures, which go through Paint for their rounded card and background.
 * DrawBoard and DrawPaw place things by column and row on the same grid, so a paw at (2, 1) rests
 * on the piece that the board has there.
 */
using Authoring.Art;
using Engine.Rendering;
using SkiaSharp;

namespace Authoring.Screens;

/// <summary>What the puzzle's first lesson shows.</summary>
sealed class PuzzleLessonPictures : IContent
{
    public const string Group = "tutorial/banner/tutorial_2021_08_001",
        Large = "tutorial/banner/tutorial_2021_08_002",
        Tickets = "tutorial/banner/tutorial_2021_08_003",
        Helpers = "tutorial/banner/helpers";
    public const int Width = 840, Height = 596, Piece = 128;
    const int Columns = 5, Rows = 4;

    /// <summary>By kind; the group that is meant consists of the zeros.</summary>
    static readonly string[] board = ["12313", "20012", "31001", "13232"];

    /// <summary>Whether a piece belongs to the group that is tapped.</summary>
    public static bool IsInGroup(int column, int row) => board[row][column] == '0';

    /// <summary>
    /// The digit itself is the kind, 0 to 3. The row is indexed first: column 3 in row 1 reads the
    /// second string, "20012", and gives 1. Places outside the 5 by 4 board throw.
    /// </summary>
    public static int KindAt(int column, int row) => board[row][column] - '0';

    public void Declare(ContentList list)
    {
        list.Add(Group, static () => Paint(static canvas =>
        {
            DrawBoard(canvas, IsInGroup);
            DrawPaw(canvas, 2, 1);
        }));
        list.Add(Large, static () => Paint(static canvas =>
        {
            DrawBoard(canvas, static (_, _) => false);
            // The doubled scale must end before the paw is drawn, or the paw would be doubled and
            // displaced too. The big piece starts at column 1, row 1 and spans two cells each way.
            canvas.Save();
            canvas.Translate(Left + Piece, Top + Piece);
            canvas.Scale(2);
            PuzzlePictures.Piece(canvas, 2);
            canvas.Restore();
            DrawPaw(canvas, 1.6f, 1.7f);
        }));
        list.Add(Helpers, static () => Paint(static canvas =>
        {
            DrawBoard(canvas, static (column, _) => column == 2);
            canvas.At(Width / 2f, Height - 190, 3, PaintedMewkin.Host.Glad.Draw);
        }));
        list.Add(Tickets, static () => Paint(static canvas =>
        {
            foreach (var (i, color) in new[] { Brush.Iron, Brush.Lemon, Brush.Petal }.Index())
                canvas.At(180 + i * 240, 290 + i % 2 * 24, 2, c => Treasures.Ticket(c, color, MenuThings.PuzzlePiece));
        }));
    }

    /// <summary>
    /// Centres the grid: (840 - 5 * 128) / 2 = 100 on the left, and (596 - 4 * 128) / 2 = 42 at the
    /// top.
    /// </summary>
    const float Left = (Width - Columns * Piece) / 2f, Top = (Height - Rows * Piece) / 2f;

    static Sprite Paint(Action<SKCanvas> draw) => Painter.Draw(Width, Height, canvas =>
    {
        // The clip comes first, so that background and drawing both end at the rounded corners.
        canvas.ClipRoundRect(Painter.Round(0, 0, Width, Height, Style.CardCorner), antialias: true);
        canvas.Fill(Painter.Round(0, 0, Width, Height, 0), Style.Sky, Style.Grass.Lit(0.5f));
        draw(canvas);
    });

    /// <param name="canvas">The picture.</param>
    /// <param name="isLit">The others step back.</param>
    /// <param name="isThere">All of them, if it isn't given.</param>
    public static void DrawBoard(SKCanvas canvas, Func<int, int, bool> isLit, Func<int, int, bool>? isThere = null)
    {
        for (var row = 0; row < Rows; row++)
            for (var column = 0; column < Columns; column++)
            {
                // Without isThere the call yields null, which isn't equal to false, so the piece
                // is drawn.
                if (isThere?.Invoke(column, row) == false)
                    continue;
                canvas.Save();
                canvas.Translate(Left + column * Piece, Top + row * Piece);
                PuzzlePictures.Piece(canvas, board[row][column] - '0');
                if (!isLit(column, row))
                    canvas.Fill(Painter.Round(0, 0, Piece, Piece, 24), Color.White.WithAlpha(0.55f));
                canvas.Restore();
            }
    }

    /// <summary>Its toes are on a piece.</summary>
    public static void DrawPaw(SKCanvas canvas, float column, float row)
    {
        // The last shift happens in turned coordinates: the point (95, 30) of the paw's own
        // drawing lands on the middle of the cell. Column and row may be fractions, which is how
        // the film moves the paw between cells.
        canvas.Save();
        canvas.Translate(Left + (column + 0.5f) * Piece, Top + (row + 0.5f) * Piece);
        canvas.RotateDegrees(-30);
        canvas.Translate(-95, -30);
        Skins.GuidingPaw(canvas);
        canvas.Restore();
    }
}
