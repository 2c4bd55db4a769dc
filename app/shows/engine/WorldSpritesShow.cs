using System.Numerics;
using Engine.Rendering;

namespace App.Shows;

/// <summary>Pictures and strips that lie and stand in the world: the squares of a park, and a marker above everything.</summary>
static class WorldSpritesShow
{
    [Show("world-sprites")]
    static void Build()
    {
        IslandShow.Build();
        var park = new SceneObject("Grid").Transform;
        park.Position = GroundAt(0.72f, 0.2f);
        var cell = Page.Skin("choice-off");
        for (var i = 0; i < 24; i++)
        {
            var square = new SceneObject("Cell", park).Add<SpriteRenderer>();
            square.Transform.LocalPosition = new Vector3(i % 4 * 0.5f - 0.75f, 0, i / 4 * 0.5f - 1.25f);
            square.Transform.LocalEuler = new Vector3(90, 0, 0);
            (square.Sprite, square.Size, square.Color) = (cell, new Vector2(0.46f), Color.White.WithAlpha(0.7f));
        }
        var way = new SceneObject("Way", park).Add<LineRenderer>();
        (way.Points, way.Width, way.Color, way.SortingOrder) =
            ([new(-0.75f, 0, -1.25f), new(-0.25f, 0, -0.25f), new(0.25f, 0, -0.25f), new(0.75f, 0, 1.25f)], 0.12f, Color.Hex("#FF497C"), 1);
        var marker = new SceneObject("Marker").Add<SpriteRenderer>();
        (marker.Transform.Position, marker.Size, marker.AboveEverything) = (GroundAt(0.45f, 0.6f) + Vector3.UnitY, new Vector2(1.2f), true);
        marker.Sprite = Page.Icon("cat");
    }

    /// <summary>Just above the grass of the parks, at a part of the picture.</summary>
    static Vector3 GroundAt(float x, float y)
        => Camera.Main!.ScreenRay(Display.Size * new Vector2(x, y)).Meet(new Vector3(0, 0.5f, 0), Vector3.UnitY) ?? default;
}
