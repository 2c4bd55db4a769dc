using Authoring.Art;
using Engine.Rendering;
using Mewkin2.Net;
using SkiaSharp;
using static Authoring.Painter;

namespace Authoring.Screens;

/// <summary>
/// The little theatre in which a game is played: curtains before it, a canopy and a
/// garland above it. The better the ticket, the richer.
/// </summary>
sealed class PuzzleStage : IContent
{
    const string Folder = "ui/puzzle/stage-";
    const int Fold = 180, PrintEvery = 2 * Fold, GarlandStep = 360;

    /// <summary>So far the canopy and what hangs from it reach down. They repeat across wide windows.</summary>
    public const int CanopyHeight = 76, GarlandHeight = 236;

    sealed record Look(string Name, Color[] Cloth, Action<SKCanvas> Sign);

    static readonly Look problem = new("problem", [Color.Hex("#8A76CC"), Color.Hex("#9D8ADB")], MenuThings.PuzzlePiece);

    static readonly Dictionary<PuzzlePassRarity, Look> looks = new()
    {
        [PuzzlePassRarity.Normal] = new("normal", [Style.Roof], static canvas => Plants.TulipHead(canvas, Brush.Petal)),
        [PuzzlePassRarity.Silver] = new(
            "silver", [Color.Hex("#8EA4D2"), Color.Hex("#A5B7DE")], static canvas => Signs.Star(canvas, Color.Hex("#F4F7FF"))),
        [PuzzlePassRarity.Gold] = new("gold", [Color.Hex("#EBAE3E"), Color.Hex("#F4C25C")], MenuThings.Crown),
        [PuzzlePassRarity.Rainbow] = new("rainbow", [
            Color.Hex("#F58BA8"), Color.Hex("#F7B06A"), Color.Hex("#EFCF62"), Color.Hex("#8CCB8A"), Color.Hex("#7FB8E6"),
            Color.Hex("#B79BE8"),
        ], Signs.Heart),
    };

    public void Declare(ContentList list)
    {
        foreach (var look in looks.Values.Append(problem))
            list.Add(CurtainOf(look), () => Curtain(look.Cloth, look.Sign));
        foreach (var look in looks.Values)
        {
            list.Add($"{Folder}canopy-{look.Name}", () => Canopy(look.Cloth));
            list.Add($"{Folder}garland-{look.Name}", () => Garland(look));
            list.Add($"{Folder}air-{look.Name}", () => Air(look));
        }
    }

    static string CurtainOf(Look look) => $"{Folder}curtain-{look.Name}";
    static Sprite Get(string kind, PuzzlePassRarity grade) => ContentBuild.Get<Sprite>($"{Folder}{kind}-{looks[grade].Name}");

    /// <summary>Both halves are cut from the same cloth.</summary>
    public static void Furnish(PuzzleBg backs)
    {
        foreach (var data in backs.TicketBgData)
        {
            data.LoadingLeft = data.LoadingRight = ContentBuild.Get<Sprite>(CurtainOf(looks[data.Rarity]));
            (data.UpsideBg, data.Mobile, data.Overlay) = (Get("canopy", data.Rarity), Get("garland", data.Rarity), Get("air", data.Rarity));
        }
        backs.problemPuzzleLoadingLeft = backs.problemPuzzleLoadingRight = ContentBuild.Get<Sprite>(CurtainOf(problem));
    }

    /// <summary>Folds that repeat across, with a sign printed on every other one.</summary>
    public static Sprite Curtain(Color[] cloth, Action<SKCanvas>? sign)
    {
        var width = Math.Max(PrintEvery, cloth.Length * Fold);
        return Draw(width, PrintEvery, canvas =>
        {
            for (var fold = 0; fold * Fold < width; fold++)
                canvas.At(64 + fold * Fold, 64, 1, c => DrawFold(c, cloth[fold % cloth.Length]));
            if (sign is null)
                return;
            using var faint = new SKPaint { Color = new SKColor(255, 255, 255, 110) };
            canvas.SaveLayer(faint);
            for (var fold = 0; fold * Fold < width; fold++)
                canvas.At(fold * Fold + 94, fold % 2 == 0 ? 96 : 96 + Fold, 0.62f, sign);
            canvas.Restore();
        }, density: 1);
    }

    static void DrawFold(SKCanvas canvas, Color color)
    {
        canvas.Fill($"M0 0 H{Fold} V{PrintEvery} H0 Z", color);
        canvas.Fill($"M0 0 H44 V{PrintEvery} H0 Z", color.Shaded());
        canvas.Fill($"M96 0 H136 V{PrintEvery} H96 Z", Color.Lerp(color, Color.White, 0.16f));
    }

    /// <summary>Scallops in turn of the cloth and of cream.</summary>
    static Sprite Canopy(Color[] cloth)
    {
        const int scallop = 90;
        var count = Math.Max(2, cloth.Length * 2);
        return Draw(count * scallop, CanopyHeight, canvas =>
        {
            for (var i = 0; i < count; i++)
            {
                var color = i % 2 == 0 ? cloth[i / 2 % cloth.Length] : Color.Hex("#FFF6E0");
                canvas.Fill($"M{i * scallop} 0 H{(i + 1) * scallop} V30 a45 42 0 0 1 -90 0 Z", color.Shaded());
                canvas.Fill($"M{i * scallop} 0 H{(i + 1) * scallop} V24 a45 42 0 0 1 -90 0 Z", color);
            }
        });
    }

    /// <summary>A ribbon in bows, and the ticket's sign on a thread where they meet.</summary>
    static Sprite Garland(Look look) => Draw(GarlandStep, GarlandHeight, canvas =>
    {
        canvas.Stroke(
            $"M0 56 Q{GarlandStep / 4} 150 {GarlandStep / 2} 56 Q{GarlandStep * 3 / 4} 150 {GarlandStep} 56",
            look.Cloth[^1].Lit(0.3f), 8);
        foreach (var (x, y, index) in ((int, int, int)[])[
            (44, 88, 0), (90, 104, 1), (136, 88, 2), (224, 88, 3), (270, 104, 4), (316, 88, 5),
        ])
            canvas.Fill(
                $"M{x - 20} {y - 6} H{x + 20} L{x} {y + 40} Z",
                index % 2 == 0 ? look.Cloth[index % look.Cloth.Length] : Color.White);
        canvas.Stroke($"M{GarlandStep / 2} 50 V140", Style.Coin, 5);
        canvas.At(GarlandStep / 2, 174, 0.82f, look.Sign);
    });

    /// <summary>What drifts through the air.</summary>
    static Sprite Air(Look look) => Draw(540, 540, canvas =>
    {
        using var faint = new SKPaint { Color = new SKColor(255, 255, 255, 120) };
        canvas.SaveLayer(faint);
        foreach (var (x, y, size) in ((float, float, float)[])[
            (70, 90, 0.26f), (300, 50, 0.18f), (470, 190, 0.3f), (190, 260, 0.2f), (60, 400, 0.3f), (360, 370, 0.24f),
            (490, 480, 0.18f), (230, 490, 0.28f),
        ])
            canvas.At(x, y, size, look.Sign);
        canvas.Restore();
    }, density: 1);
}
