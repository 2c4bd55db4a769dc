/*
 * Lays a flat grid of squares with a line across it on the finished island, and puts up a marker
 * that is set to show above everything.
 */
using System.Numerics;
using Engine;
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
        park.Position = new Vector3(6.4f, 0.48f, -7.9f);
        var cell = Page.Skin("choice-off");
        // Four columns and six rows, half a unit apart: cell 5 lies at (-3.4, 0, -1.1). The turn
        // by 90 degrees lays the upright sprites flat, and the size of 0.46 leaves gaps of 0.04.
        for (var i = 0; i < 24; i++)
        {
            var square = new SceneObject("Cell", park).Add<SpriteRenderer>();
            (square.Transform.LocalPosition, square.Transform.LocalEuler) = (new Vector3(i % 4 * 0.5f - 3.9f, 0, i / 4 * 0.5f - 1.6f), new Vector3(90, 0, 0));
            (square.Sprite, square.Size, square.Color) = (cell, new Vector2(0.46f), Color.White.WithAlpha(0.7f));
        }
        // Runs through the middles of cells 0, 9, 10 and 23. It lies at the same height as they
        // do, so the sorting order puts it on top.
        var way = new SceneObject("Way", park).Add<LineRenderer>();
        (way.Points, way.Width, way.Color, way.SortingOrder) = ([new(-3.9f, 0, -1.6f), new(-3.4f, 0, -0.6f), new(-2.9f, 0, -0.6f), new(-2.4f, 0, 0.9f)], 0.12f, Color.Hex("#FF497C"), 1);
        var marker = new SceneObject("Marker").Add<SpriteRenderer>();
        (marker.Transform.Position, marker.Size, marker.AboveEverything) = (new Vector3(-4.6f, 1.6f, 3.4f), new Vector2(1.2f), true);
        marker.Sprite = Page.Icon("cat");
    }
}
