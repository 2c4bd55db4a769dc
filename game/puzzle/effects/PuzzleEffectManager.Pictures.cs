using Engine.Particles;
using Engine.Rendering;
using Engine.UI;

namespace Mewkin2.Puzzle;

// Some effects show a piece: the one that the game is about, or the one that they happen to.
public sealed partial class PuzzleEffectManager
{
    const string Icon = "icon", SecondIcon = "icon_2", Mask = "mask", Shadow = "Image_sdw";

    /// <summary>The parts of an effect that are looked for by their names: its particles, and its images.</summary>
    public readonly record struct NamedParts(string[] Particles, string[] Images);

    /// <summary>By effect. The content build refuses one that lacks a part.</summary>
    public static readonly IReadOnlyDictionary<int, NamedParts> PartsOf = new Dictionary<int, NamedParts>
    {
        [EffectId.Puzzle_CreateItem_Trail_Lv1] = new([Icon], []),
        [EffectId.Puzzle_CreateItem_Trail_Lv2] = new([Icon], []),
        [EffectId.Puzzle_CreateItem_Trail_Lv3] = new([Icon], []),
        [EffectId.Puzzle_CreateItem_Trail_Lv4] = new([Icon], []),
        [EffectId.Puzzle_CreateItem_Trail_Lv5] = new([Icon], []),
        [EffectId.Puzzle_CreateItem_Trail_Lv6] = new([Icon], []),
        [EffectId.Puzzle_Item_Come_From_Outside] = new([Icon, SecondIcon], []),
        [EffectId.Puzzle_Start_MainPiece] = new([], [Mask]),
        [EffectId.Puzzle_MainPiece_Connect] = new([], [Mask]),
        [EffectId.Puzzle_MainPiece_ConnectAll] = new([Icon], [Mask]),
        [EffectId.Puzzle_MainPiece_ConnectAll_Idle] = new([Icon], []),
        [EffectId.Puzzle_Exchange_Piece_Front] = new([Icon], [Mask]),
        [EffectId.Puzzle_Roulette_Piece_Change] = new([Icon], [Mask]),
        [EffectId.Puzzle_Undo_Piece_Idle] = new([], [Icon]),
        [EffectId.Puzzle_Undo_Piece_Confirm_Back] = new([Icon], []),
        [EffectId.Puzzle_Undo_Piece_Confirm_Front] = new([], [Mask]),
        [EffectId.Puzzle_LinkRating_LL] = new([], [Shadow]),
    };

    /// <summary>Puts the piece's picture into all parts of the effect that are meant for it.</summary>
    public static void ShowPiece(SceneObject effect, int id, Sprite? picture)
    {
        var (particles, images) = PartsOf[id];
        foreach (var name in particles)
            ReplaceInternalRenderer(effect, picture, name);
        foreach (var name in images)
            ReplaceInternalImage(effect, picture, name);
    }

    static void ShowPiece(ParticleEffect? effect, int id, CanvasUIPuzzleCell cell)
    {
        if (effect is not null)
            ShowPiece(effect.Owner, id, cell.GetIconSprite());
    }

    /// <summary>Puts a picture into the particles of this name.</summary>
    public static void ReplaceInternalRenderer(SceneObject effect, Sprite? sprite, string targetObjName)
    {
        foreach (var system in effect.FindAll<ParticleSystem>(inactive: true))
            if (system.Owner.Name == targetObjName && sprite is not null && system.Emitter?.Cloned() is { } own)
                (own.Sprites, system.Emitter) = ([sprite], own);
    }

    /// <summary>Puts a picture into the images of this name.</summary>
    public static void ReplaceInternalImage(SceneObject effect, Sprite? sprite, string targetObjName)
    {
        foreach (var image in effect.FindAll<Image>(inactive: true))
            if (image.Owner.Name == targetObjName)
                image.DrawSprite(sprite, enabled: sprite is not null);
    }
}
