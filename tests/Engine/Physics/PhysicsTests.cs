using System.Numerics;
using SceneEngine;
using SceneEngine.Models;

namespace EngineTests.Physics;

public class PhysicsTests
{
    [Fact]
    public void Rays_meet_every_shape_where_it_stands() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        var physics = stage.Engine.Physics;
        var ball = At(new Vector3(0, 0, 10)).AddComponent<SphereCollider>();
        ball.Owner.Node.LocalScale = new Vector3(4);
        var box = At(new Vector3(10, 0, 10)).AddComponent<BoxCollider>();
        box.Node.Euler = new Vector3(0, 45, 0);
        var capsule = At(new Vector3(-10, 0, 10)).AddComponent<CapsuleCollider>();
        var model = At(new Vector3(0, 10, 10)).AddComponent<ModelRenderer>();
        model.Model = new ModelData { Bones = [new BoneData()], Colliders = [new ColliderData { End = Vector3.UnitX, Radius = 1 }] };
        var creature = model.Owner.AddComponent<ModelCollider>();

        Check(new Vector3(1, 0, 0), ball, 10 - MathF.Sqrt(3), 0.5f);
        Check(new Vector3(10, 0, 0), box, 10 - MathF.Sqrt(0.5f), null);
        Check(new Vector3(-10.3f, 0.5f, 0), capsule, 9.6f, -0.6f);
        Check(new Vector3(-10, 1.4f, 0), capsule, 9.7f, 0);
        Check(new Vector3(1.5f, 10, 0), creature, 10 - MathF.Sqrt(0.75f), 0.5f);
        Assert.False(physics.Raycast(new Ray(new Vector3(2.1f, 0, 0), Vector3.UnitZ), out _));
        Assert.False(physics.Raycast(new Ray(Vector3.Zero, Vector3.UnitZ), out _, length: 7.9f));
        Assert.False(physics.Raycast(new Ray(Vector3.Zero, -Vector3.UnitZ), out _));

        void Check(Vector3 origin, Collider expected, float distance, float? normalX)
        {
            Assert.True(physics.Raycast(new Ray(origin, Vector3.UnitZ), out var hit));
            Assert.Same(expected, hit.Collider);
            Assert.Equal(distance, hit.Distance, 0.01f);
            if (normalX != null)
                Assert.Equal(normalX.Value, hit.Normal.X, 0.01f);
        }
    });

    [Fact]
    public void Layers_triggers_and_switches_decide_what_is_met() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        var physics = stage.Engine.Physics;
        var ray = new Ray(Vector3.Zero, Vector3.UnitZ);
        var near = At(new Vector3(0, 0, 5)).AddComponent<SphereCollider>();
        var far = At(new Vector3(0, 0, 9)).AddComponent<SphereCollider>();
        near.Owner.Layer = Layers.Target;
        far.IsTrigger = true;

        var hits = new List<RayHit>();
        physics.RaycastAll(ray, hits, triggers: true);
        Assert.Equal([far, near], hits.Select(x => x.Collider));
        physics.RaycastAll(ray, hits);
        Assert.Equal([near], hits.Select(x => x.Collider));
        Assert.False(physics.Raycast(ray, out _, mask: Layers.Mask(Layers.Default)));
        Assert.True(physics.Overlaps(new Vector3(0, 0, 4), 0.6f, Layers.Mask(Layers.Target)));
        near.Enabled = false;
        Assert.False(physics.Raycast(ray, out _));
        near.Enabled = true;
        near.Owner.Destroy();
        Assert.False(physics.Raycast(ray, out _));
    });

    [Fact]
    public void A_fast_body_does_not_fly_through_a_thin_wall() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        var wall = At(new Vector3(0, 0, 10)).AddComponent<BoxCollider>();
        wall.Size = new Vector3(10, 10, 0.01f);
        var bomb = At(Vector3.Zero);
        var fuse = bomb.AddComponent<Fuse>();
        var body = bomb.AddComponent<Body>();
        (body.Velocity, body.Pull) = (new Vector3(0, 0, 400), new Vector3(0, -10, 0));
        stage.Frames(4);
        Assert.Same(wall, fuse.Touched);
        Assert.Equal(10 - 0.1f, bomb.Node.Position.Z, 0.02f);
        Assert.True(bomb.Node.Position.Y < 0);
    });

    private static SceneObject At(Vector3 place)
    {
        var made = new SceneObject("thing");
        made.Node.Position = place;
        return made;
    }

    private sealed class Fuse : Component
    {
        public Collider? Touched { get; private set; }

        protected override void OnTouch(Collider other) => Touched = other;
    }
}
