/*
 * Shows the sample island in three ways: as it is, with its plants tapped for ever, and from high
 * above with its walking graph drawn over it. The graph is turned into a single mesh of flat
 * strips, blue for open and red for closed, by a local function that appends to shared lists. The
 * island has to be entered first, since the plants and the path are looked up in it.
 */
using System.Collections;
using System.Numerics;
using Engine.Rendering;

namespace App.Shows;

/// <summary>Area 101 as the game loads it, and where one can walk there.</summary>
static class AreaShow
{
    static readonly Color Free = Color.Hex("#3FA7C9"), Blocked = Color.Hex("#FF497C");

    [Show("area")]
    static void Build()
    {
        SampleIsland.Enter();
        IslandShow.AddCamera(new Vector3(-19.5f, 18.4f, -28f), new Vector3(-0.4f, 0.8f, -1.2f)).FieldOfView = 26;
    }

    /// <summary>Trees and bushes that are tapped again and again.</summary>
    [Show("area-plants")]
    static void BuildPlants()
    {
        SampleIsland.Enter();
        IslandShow.AddCamera(new Vector3(-13f, 4.5f, 1.5f), new Vector3(-11.4f, 1.6f, 10f)).FieldOfView = 40;
        // A routine for each plant, run by the plant itself. All are tapped in the same rhythm,
        // 1.6 seconds apart.
        foreach (var plant in World.Current.FindAll<SkinObjectControl>())
            plant.StartRoutine(Tap(plant.Get<ITapHandler>()!));
    }

    static IEnumerator Tap(ITapHandler plant)
    {
        while (true)
        {
            plant.OnTapUp();
            yield return new WaitSeconds(1.6f);
        }
    }

    [Show("walk-graph")]
    static void BuildWalkGraph()
    {
        SampleIsland.Enter();
        IslandShow.AddCamera(new Vector3(0, 46f, -14f), new Vector3(0, 0, -0.8f)).FieldOfView = 40;
        Draw(FieldManager.I.Path);
    }

    /// <summary>A dot for each point and a line for each way between two; what is closed is red.</summary>
    static void Draw(PathControl path)
    {
        var (positions, colors, triangles) = (new List<Vector3>(), new List<uint>(), new List<int>());
        foreach (var point in path.MovePoints)
        {
            var place = point.WorldPos + new Vector3(0, 0.1f, 0);
            // As long as it is wide, 0.18, so this line is a square dot. It lies 0.1 above the
            // point to stay clear of the ground.
            AddLine(place - new Vector3(0.09f, 0, 0), place + new Vector3(0.09f, 0, 0), 0.18f, point.IsWalk(false) ? Free : Blocked);
            for (var i = 0; i < point.ConnectCount; i++)
                if (point.ConnectPoints[i].Id > point.Id && point.IsWalk(false) && point.ConnectPoints[i].IsWalk(false))
                    AddLine(
                        place, point.ConnectPoints[i].WorldPos + new Vector3(0, 0.1f, 0), 0.04f,
                        point.IsEnableConnect(i, false) ? Free : Blocked);
        }
        var mesh = new Mesh
        {
            Name = "walk graph",
            Positions = [.. positions],
            Colors = [.. colors],
            Triangles = Mesh.Pack(triangles),
            Normals = [.. positions.Select(static _ => Vector3.UnitY)],
        };
        mesh.Changed();
        var lines = IslandShow.Place("walk graph", mesh, new Material("Toon"), Vector3.Zero);
        (lines.CastsShadow, lines.AboveEverything) = (false, true);

        // Adds a flat strip of four corners and two triangles that face up. The ends must differ
        // in x or z, or there is no sideways direction to normalize. From (0, 0, 0) to (1, 0, 0)
        // with width 0.18, "aside" is (0, 0, -0.09).
        void AddLine(Vector3 from, Vector3 to, float width, Color color)
        {
            var aside = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, to - from)) * (width / 2f);
            // Read before the corners are added, as the triangles count from here.
            var first = positions.Count;
            positions.AddRange([from - aside, from + aside, to + aside, to - aside]);
            colors.AddRange(Enumerable.Repeat(color.Packed(), 4));
            triangles.AddRange([first, first + 2, first + 1, first, first + 3, first + 2]);
        }
    }
}
