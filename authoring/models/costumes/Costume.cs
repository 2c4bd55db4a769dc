using Authoring.Clay;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Costumes;

/// <summary>Clothes for any Mewkin. They grow out of the bare body's own shape, so they always fit, and follow its joints.</summary>
public abstract record Costume : ClayModel
{
    const float Cloth = 0.014f;

    /// <summary>What turns on top of the head all the time.</summary>
    public virtual ClayModel? Spinning => null;

    /// <summary>From the front one would see into it.</summary>
    public virtual bool LiesOnBackOfHead => false;

    protected static Part OnBody(params Shape[] lumps)
        => new(CharaModelControl.BodyDecoName, lumps) { Triangles = 1300, Cell = 0.014f, Shade = 0.8f, Skeleton = Mewkin.BendsBody };
    protected static Part OnHead(params Shape[] lumps)
        => new(CharaModelControl.HeadDecoName, lumps) { Triangles = 500, Cell = 0.014f, Shade = 0.6f, Skeleton = Mewkin.BendsHead };

    /// <summary>Around the belly and the shoulders, down to this height.</summary>
    protected static Shape Vest(float hem, float thickness = Cloth)
        => Mewkin.Belly.Grown(thickness).Within(Beyond(new(0, hem, 0), -Vector3.UnitY), 0.012f);

    /// <summary>The same with sleeves, which leave the hands free.</summary>
    protected static Shape Shirt(float hem) => Vest(hem).Join(
        Mewkin.Arms.Grown(Cloth).Within(Beyond(Mewkin.AlongArm(0.75f), Vector3.Normalize(Mewkin.Arm)).Twice(), 0.012f), 0.035f);

    /// <summary>Trousers from the belly down to the ankles, with room for the tail.</summary>
    protected static Shape Trousers(float waist, float ankle = 0.075f)
        => Mewkin.Legs.Join(Egg(0, 0.2f, 0, 0.165f, 0.165f, 0.168f), 0.05f).Grown(Cloth + 0.004f)
            .Within(Beyond(new(0, ankle, 0), -Vector3.UnitY), 0.012f).Within(Beyond(new(0, waist, 0), Vector3.UnitY), 0.012f);

    /// <summary>From neck to ankles, without paws and tail.</summary>
    protected static Shape Suit(float ankle = 0.075f) => Shirt(0.16f).Join(Trousers(0.27f, ankle), 0.02f);

    /// <summary>Around head and ears; the face looks out.</summary>
    protected static Shape Hood(float thickness = 0.02f)
        => Mewkin.Head.Grown(thickness).Cut(Egg(0, 0.662f, 0.25f, 0.226f, 0.152f, 0.17f), 0.012f)
            .Within(Beyond(new(0, 0.5f, 0), -Vector3.UnitY), 0.012f);

    /// <summary>Stands upright between the ears.</summary>
    protected static Shape OnTop(Shape hat, float lean = 0f) => hat.Placed(new Vector3(0, 0.905f, -0.012f), new Vector3(-6, 0, lean));

    /// <summary>A button on the front of a garment.</summary>
    protected static Shape Button(Shape garment, float x, float y, Color color)
        => Egg(0, 0, 0, 0.018f, 0.008f, 0.018f).In(color).Onto(garment, new Vector3(x, y, 0.2f));
}
