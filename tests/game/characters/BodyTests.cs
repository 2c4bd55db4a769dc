using Engine.Rendering;

namespace Game.Tests.Characters;

public class BodyTests
{
    readonly Meadow meadow = new(3, 3);
    readonly Doll doll;

    public BodyTests() => doll = meadow.Put(meadow[1, 1]);

    static Template Parts(params string[] names)
    {
        var root = SceneObject.Draft("clothes");
        foreach (var name in names)
            Doll.AddPart(root.Transform, name, name.Contains("deco") ? "mat_cloth" : "mat_chr_mk_skin_other");
        return Template.From(root);
    }

    [Fact]
    public void New_parts_wear_the_coat_and_share_tint_and_fade()
    {
        doll.Model.ChangeSkinMaterial(new Material("Toon") { Name = "mat_chr_mk_skin_tabby" });
        doll.SetColor(new Color(1, 0, 0));
        doll.Model.ApplyVanish(0.5f);
        doll.Model.ChangeHead(Parts("mesh_head", "mesh_deco_head"));

        Assert.Equal("mat_chr_mk_skin_tabby", doll.Model.Head!.SharedMaterial!.Name);
        foreach (var part in (Renderer?[])[doll.Model.Head, doll.Model.HeadDeco, doll.Model.Body])
            Assert.Equal(new Color(1, 0, 0, 0.5f), part!.SharedMaterial!.Color);

        // A renderer may be named twice.
        doll.Model.AddRenderer(doll.Model.HeadDeco);
        doll.SetDefaultColor();
        Assert.Equal(new Color(1, 1, 1, 0.5f), doll.Model.HeadDeco!.SharedMaterial!.Color);
    }

    [Fact]
    public void Who_is_hidden_stays_hidden_in_new_clothes()
    {
        doll.Hide(isImmediate: true);
        doll.Model.ChangeBody(Parts("mesh_body", "mesh_deco_body"));
        Assert.False(doll.Model.BodyDeco!.Enabled);
        doll.Show(isImmediate: true);
        Assert.True(doll.Model.BodyDeco.Enabled);
        Assert.Equal(1f, doll.Model.BodyDeco.SharedMaterial!.Color.A);
    }

    [Fact]
    public void A_broken_part_leaves_the_old_one_on()
    {
        var head = doll.Model.Head;
        Assert.Throws<InvalidOperationException>(() => doll.Model.ChangeHead(Parts()));
        Assert.Equal(head, doll.Model.Head);
        Assert.True(head.IsAlive());
    }

    [Fact]
    public void A_borrowed_body_is_given_back()
    {
        var (own, costume) = (doll.Model.Body, Parts("mesh_body").Instantiate());
        doll.Model.ChangeBodyTemporary(costume);
        Assert.NotEqual(own, doll.Model.Body);
        Assert.False(own!.Owner.Active);
        doll.Model.ResetBodyTemporary();
        Assert.Equal(own, doll.Model.Body);
        Assert.True(own.Owner.Active);
        Assert.Equal(costume.Transform, Assert.Single(costume.FindAll<SkinnedMeshRenderer>()).Transform.Parent);
    }

    [Fact]
    public void Whoever_was_hidden_leaves_no_invisible_clothes_to_the_next()
    {
        var (costume, next) = (Parts("mesh_body").Instantiate(), meadow.Put(meadow[0, 0]));
        doll.Model.ChangeBodyTemporary(costume);
        doll.Hide(isImmediate: true);
        doll.Model.ResetBodyTemporary();
        next.Model.ChangeBodyTemporary(costume);
        Assert.Equal(1f, next.Model.Body!.SharedMaterial!.Color.A);
    }

    [Theory]
    [InlineData(0f, 0f, 0, 0)]
    [InlineData(0.3f, 0f, 1, 0)]
    [InlineData(0.25f, 0f, 0, 0)]
    [InlineData(0.8f, 0f, 0, 0)]
    [InlineData(0f, -0.125f, 0, 1)]
    [InlineData(0.5f, -0.875f, 1, 7)]
    public void Eyes_are_cells_of_a_sheet(float u, float v, int column, int row)
    {
        var sheet = new Mesh { Name = "eyes", Uvs = [new(0, 1)] };
        using var faces = new CharaFaceMeshHolder(sheet, sheet);
        var eye = faces.GetEye(u, v);
        Assert.Equal(new(column / 2f, 1 - row / 8f), eye.Uvs[0]);
        Assert.Same(eye, faces.GetEye((EyeFacialExpression)(column * 8 + row + 1)));
    }

    [Fact]
    public void Screens_count_and_an_indoor_Mewkin_is_indoors_again_afterwards()
    {
        doll.Model.StartIndoorMode();
        doll.Model.StartUIMode();
        doll.Model.StartUIMode();
        doll.Model.EndUIMode();
        Assert.Equal(CharaModelControl.MaterialPropertyType.UI, doll.Model.PropertyType);
        doll.Model.EndUIMode();
        Assert.True(doll.Model.IsIndoor);
        doll.Model.EndIndoorMode();
        Assert.Equal(0, doll.Model.Owner.Layer);

        doll.Model.StartIndoorMode();
        doll.Model.StartUIMode();
        doll.Model.EndIndoorMode();
        doll.Model.EndUIMode();
        Assert.Equal((false, LayerDefine.Default), (doll.Model.IsIndoor, doll.Model.Owner.Layer));
    }
}
