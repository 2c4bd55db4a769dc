using System.Numerics;
using Engine.UI;
using static App.Shows.Page;

namespace App.Shows;

/// <summary>Live Mewkins in the cells of a list, between their panels and their names.</summary>
static class ModelListShow
{
    static readonly (string Fur, string Dress)[] Looks =
    [
        ("#F4EBDC", "#E2605A"), ("#F29A3F", "#4E9D94"), ("#7B7590", "#F2C04A"), ("#C98F5E", "#7A6FA8"),
    ];

    [Show("model-list")]
    static void Build()
    {
        IslandShow.AddSun();
        var canvas = SceneObject.Rect("Canvas").Add<Canvas>();
        var panel = Box<Image>("Panel", canvas.Transform, new Vector2(0.5f), default, new Vector2(1040, 1600));
        Dress(panel, Skin("panel"));
        var cells = List<GridLayout>(panel.Transform, new Vector2(0, -780), new Vector2(940, 1360));
        (cells.CellSize, cells.Spacing, cells.Align) = (new Vector2(216, 300), new Vector2(16), new Vector2(0.5f, 1));
        var skin = Skin("card");
        var cats = Array.ConvertAll(Looks, look => MakeCat(look.Fur, look.Dress));
        for (var i = 0; i < 24; i++)
        {
            var cell = SceneObject.Rect($"Cell{i}", cells.Transform).Add<Image>();
            Dress(cell, skin);
            var cat = cats[i % cats.Length].Copy(cell.Transform);
            cat.SetActive(true);
            cat.Add<Turning>().Speed = 20 + i * 3;
            var name = Write("Name", cell.Transform, $"ミケ{i + 1}", 34, Ink);
            name.Rect.OffsetMax = new Vector2(0, -220);
        }
    }

    static SceneObject MakeCat(string fur, string dress)
    {
        var cat = new SceneObject("Cat");
        cat.SetActive(false);
        IslandShow.MakeCat(cat.Transform, fur, dress);
        cat.Transform.LocalPosition = new Vector3(0, -80, 0);
        cat.Transform.LocalScale = new Vector3(92);
        return cat;
    }

    sealed class Turning : Component
    {
        public float Speed;
        float angle = 180;

        protected override void OnUpdate() => Transform.LocalEuler = new Vector3(-8, angle += Speed * Clock.Delta, 0);
    }
}
