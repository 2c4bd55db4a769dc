/*
 * Shows five dressed mewkins on a piece of ground. Build mounts the content, sets up sun, camera
 * and ground, then has Add make a figure for each place. Add picks a look by its index and calls
 * Wear twice, which swaps the plain head and body for pieces of numbered clothes templates. The
 * Bobbing component then turns joints by name on each update, so it relies on the model's joint
 * names.
 */
using System.Numerics;
using Engine;
using Engine.Rendering;

namespace App.Shows;

/// <summary>Mewkins from the built content, in their furs and costumes.</summary>
static class MewkinShow
{
    const int BareHead = 1100, BareBody = 1200;

    /// <summary>
    /// Add takes the index modulo the length, so look 7 gives entry 2, (4, BareHead, 1203). A
    /// negative index would still fail.
    /// </summary>
    static readonly (int Skin, int Head, int Body)[] Looks = [(2, BareHead, 1201), (1, 1102, 1202), (4, BareHead, 1203), (3, BareHead, BareBody), (5, BareHead, 1201)];

    [Show("mewkin")]
    static void Build()
    {
        BuiltContent.Mount();
        IslandShow.AddSun();
        IslandShow.AddCamera(new Vector3(0, 2.1f, -5.6f), new Vector3(0, 0.62f, 0.3f)).FieldOfView = 30;
        var ground = Assets.Load<Template>("terrain/mdl_ter_0101").Instantiate().Transform;
        ground.Position = new Vector3(-0.1f, -1.05f, -1f);
        // The yaw leans with the place: x = 0 gives 180, x = 0.72 about 164. The phase keeps the
        // five from moving in step.
        foreach (var (i, x, z) in ((int, float, float)[])[(0, 0, -0.75f), (1, -0.72f, 0.25f), (2, 0.72f, 0.25f), (3, -0.36f, 1.3f), (4, 0.4f, 1.3f)])
            Add(i, new Vector3(x, 0, z), 180 - x * 22).Add<Bobbing>().Phase = i * 1.7f;
    }

    public static SceneObject Add(int look, Vector3 at, float yaw, Transform? parent = null)
    {
        BuiltContent.Mount();
        var (skin, head, body) = Looks[look % Looks.Length];
        var mewkin = Assets.Load<Template>("chara/mdl_chr_mewkin").Instantiate(parent);
        (mewkin.Transform.LocalPosition, mewkin.Transform.LocalEuler) = (at, new Vector3(0, yaw, 0));
        var fur = Assets.Load<Material>($"chara/mat_chr_mk_skin_{skin:D5}");
        Wear(mewkin, "mesh_head", head, fur);
        Wear(mewkin, "mesh_body", body, fur);
        return mewkin;
    }

    static void Wear(SceneObject mewkin, string part, int number, Material fur)
    {
        // The old part goes first, since the clothes can bring a piece of the same name and later
        // searches go by name.
        mewkin.FindByName(part)!.DestroyNow();
        // Seven digits after a leading 1: number 1102 loads "chara/chr_10001102".
        var clothes = Assets.Load<Template>($"chara/chr_1{number:D7}").Instantiate();
        // Walks a copy, because SetParent takes children out of the list while the loop runs.
        foreach (var piece in clothes.Transform.Children.ToArray())
        {
            piece.SetParent(mewkin.Transform, keepWorld: false);
            // Only the piece named like the part is bare fur and takes the skin's material; the
            // others keep their own.
            if (piece.Owner.Name == part)
                piece.Owner.Get<Renderer>()!.SharedMaterial = fur;
        }
        clothes.Destroy();
    }

    /// <summary>Breathes and looks around a little, until there is a clip for it.</summary>
    sealed class Bobbing : Component
    {
        public float Phase;

        protected override void OnUpdate()
        {
            var time = (float)Clock.Now * 2.2f + Phase;
            Turn("j_head", MathF.Sin(time * 0.5f) * 4f, MathF.Sin(time * 0.37f) * 12f, MathF.Sin(time * 0.5f + 1f) * 5f);
            Turn("j_tail", 0, MathF.Sin(time) * 18f, 0);
            // The arm swings between -13 and -3 degrees, and the right one mirrors it.
            Turn("j_arm_l", 0, 0, -8f - MathF.Sin(time) * 5f);
            Turn("j_arm_r", 0, 0, 8f + MathF.Sin(time) * 5f);
        }

        void Turn(string joint, float x, float y, float z) => Owner.FindByName(joint)!.Transform.LocalEuler = new Vector3(x, y, z);
    }
}
