using System.Numerics;
using Engine.Animation;
using Engine.Rendering;

namespace App.Shows;

/// <summary>Mewkins from the built content, in their furs and costumes.</summary>
static class MewkinShow
{
    const int BareHead = 1100, BareBody = 1200;

    static readonly (int Skin, int Head, int Body)[] Looks =
    [
        (2, BareHead, 1201), (1, 1102, 1202), (4, BareHead, 1203), (3, BareHead, BareBody), (5, BareHead, 1201),
    ];

    [Show("mewkin")]
    static void Build()
    {
        LocalContent.Mount();
        IslandShow.AddSun();
        IslandShow.AddCamera(new Vector3(0, 1.5f, -5.6f), new Vector3(0, 0.8f, 0.3f)).FieldOfView = 33;
        Assets.Load<Template>("show/island").Instantiate().Transform.Position = new Vector3(-0.1f, -1.15f, 1.6f);
        foreach (var (i, x, z, state) in ((int, float, float, string)[])[
            (0, 0, -0.75f, "PersonalPause"),
            (1, -0.66f, 0.25f, "Idle"),
            (2, 0.66f, 0.25f, "Nav"),
            (3, -0.36f, 1.3f, "Excited"),
            (4, 0.4f, 1.3f, "Talk"),
        ])
            Play(Add(i, new Vector3(x, 0, z), 180 - x * 22), state, i * 0.23f);
    }

    public static SceneObject Add(int look, Vector3 at, float yaw, Transform? parent = null)
    {
        LocalContent.Mount();
        var (skin, head, body) = Looks[look % Looks.Length];
        var mewkin = Assets.Load<Template>("chara/mdl_chr_mewkin").Instantiate(parent);
        (mewkin.Transform.LocalPosition, mewkin.Transform.LocalEuler) = (at, new Vector3(0, yaw, 0));
        var fur = Assets.Load<Material>($"chara/mat_chr_mk_skin_{skin:D5}");
        Wear(mewkin, "mesh_head", head, fur);
        Wear(mewkin, "mesh_body", body, fur);
        Play(mewkin, "Idle", look * 0.23f);
        return mewkin;
    }

    /// <summary>Keeps a Mewkin in one state of its controller, so that it doesn't follow the parameters that nobody sets here.</summary>
    public static void Play(SceneObject mewkin, string state, float time)
    {
        var animator = mewkin.Get<Animator>()!;
        foreach (var parameter in (string[])["IsMove", "Talk", "Nav"])
            animator.SetBool(parameter, parameter == state || parameter == "IsMove" && state == "Move");
        animator.Play(state, animator.FindLayer("Base Layer"), time);
    }

    static void Wear(SceneObject mewkin, string part, int number, Material fur)
    {
        mewkin.FindByName(part)!.DestroyNow();
        var clothes = Assets.Load<Template>($"chara/chr_1{number:D7}").Instantiate();
        foreach (var piece in clothes.Transform.Children.ToArray())
        {
            piece.SetParent(mewkin.Transform, keepWorld: false);
            if (piece.Owner.Name == part)
                piece.Owner.Get<Renderer>()!.SharedMaterial = fur;
        }
        clothes.Destroy();
    }
}
