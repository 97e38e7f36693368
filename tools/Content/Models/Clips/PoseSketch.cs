using System.Numerics;
using ContentTool.Models.Definitions;
using SceneEngine.Models;

namespace ContentTool.Models.Clips;

/// <summary>
/// One moment of a movement, put together from turns in degrees (pitch forwards, yaw, roll) and moves, in the definition's space.
/// Bones a model doesn't have are left out, so one movement serves a whole plan.
/// </summary>
public sealed class PoseSketch
{
    /// <summary>A staff stays upright in the hand that moves it, nearly.</summary>
    private const float Uprightness = 0.85f;

    private readonly ModelDefinition model;
    private readonly Vector3[] angles;
    private readonly Vector3[] moves;
    private readonly Vector3[] scales;
    private readonly List<FootPlan> feet = [];

    public PoseSketch(ModelDefinition model)
    {
        this.model = model;
        angles = new Vector3[model.Joints.Count];
        moves = new Vector3[model.Joints.Count];
        scales = new Vector3[model.Joints.Count];
        Array.Fill(scales, Vector3.One);
        Rotations = new Quaternion[model.Joints.Count];
    }

    public FaceValues Face { get; set; } = FaceValues.Rest;

    /// <summary>How far the pose is drawn down on to the ground when it hangs above it, 0 to 1.</summary>
    public float Rests { get; set; }

    public IReadOnlyList<Vector3> Moves => moves;

    public IReadOnlyList<Vector3> Scales => scales;

    /// <summary>Made by <see cref="Finish"/>.</summary>
    public Quaternion[] Rotations { get; }

    public bool Has(string bone) => model.FindJoint(bone) >= 0;

    public void Turn(string bone, float pitch, float yaw = 0, float roll = 0)
    {
        if (model.FindJoint(bone) is >= 0 and int i)
            angles[i] += new Vector3(pitch, yaw, roll);
    }

    /// <summary>Turns the left bone and its right one the mirrored way.</summary>
    public void TurnBoth(string leftBone, float pitch, float yaw = 0, float roll = 0)
    {
        Turn(leftBone, pitch, yaw, roll);
        int letter = leftBone.LastIndexOf('L');
        Turn($"{leftBone[..letter]}R{leftBone[(letter + 1)..]}", pitch, -yaw, -roll);
    }

    /// <summary>A wave that runs down the numbered bones of a chain, stronger towards its end.</summary>
    public void Sway(string chain, float t, float pitch, float yaw, float lag = 0.11f)
    {
        int count = CountOf(chain);
        for (int i = 1; i <= count; i++)
        {
            float swing = (0.5f + 0.5f * i / count) * Wave.Sin(t - i * lag);
            Turn(chain + i, pitch * swing, yaw * swing);
        }
    }

    /// <summary>Bends a whole chain evenly, by so many degrees from its root to its end.</summary>
    public void Curl(string chain, float pitch)
    {
        int count = CountOf(chain);
        for (int i = 1; i <= count; i++)
            Turn(chain + i, pitch / count);
    }

    public void Move(string bone, float x, float y, float z)
    {
        if (model.FindJoint(bone) is >= 0 and int i)
            moves[i] += new Vector3(x, y, z);
    }

    public void Scale(string bone, float size)
    {
        if (model.FindJoint(bone) is >= 0 and int i)
            scales[i] *= size;
    }

    /// <summary>Makes the whole body taller or flatter, keeping its volume and its place on the ground.</summary>
    public void Stretch(float height)
    {
        float width = 1 / MathF.Sqrt(height);
        scales[0] *= new Vector3(width, height, width);
        moves[0].Y += model.Joints[0].Position.Y * (height - 1);
    }

    /// <summary>
    /// Keeps a foot on the ground, whatever the body does: at its rest place, moved by <paramref name="step"/>. With a
    /// <paramref name="weight"/> below 1 the leg follows its own turns the more.
    /// </summary>
    public void Plant(string leg, float weight, Vector3 step = default, float toePitch = 0)
    {
        int thigh = model.FindJoint("leg" + leg), shin = model.FindJoint("shin" + leg), foot = model.FindJoint("foot" + leg);
        if (thigh >= 0 && shin >= 0 && foot >= 0 && weight > 0)
            feet.Add(new FootPlan(thigh, shin, foot, weight, step, toePitch));
    }

    /// <summary>Works out all turns, the legs of planted feet last.</summary>
    public void Finish()
    {
        for (int i = 0; i < angles.Length; i++)
        {
            var a = angles[i] * (MathF.PI / 180);
            Rotations[i] = Quaternion.CreateFromYawPitchRoll(a.Y, a.X, a.Z);
        }

        foreach (var foot in feet)
            Reach(foot);
        if (model.FindJoint("staff") is >= 0 and int staff)
            Rotations[staff] = Quaternion.Slerp(Rotations[staff], Quaternion.Conjugate(TurnAbove(staff)), Uprightness);
    }

    public void Lift(float height) => moves[0].Y += height;

    /// <summary>From each bone's own axes to the model's.</summary>
    public Matrix4x4[] Place()
    {
        var placed = new Matrix4x4[angles.Length];
        for (int i = 0; i < placed.Length; i++)
        {
            int parent = model.Joints[i].Parent;
            var own = Matrix4x4.CreateScale(scales[i]) * Matrix4x4.CreateFromQuaternion(Rotations[i]) * Matrix4x4.CreateTranslation(RestOffset(i) + moves[i]);
            placed[i] = parent < 0 ? own : own * placed[parent];
        }

        return placed;
    }

    private int CountOf(string chain) =>
        model.Joints.Count(x => x.Name.StartsWith(chain, StringComparison.Ordinal) && char.IsAsciiDigit(x.Name[^1]));

    /// <summary>What all bones above a joint turn it by.</summary>
    private Quaternion TurnAbove(int joint)
    {
        var turn = Quaternion.Identity;
        for (int i = model.Joints[joint].Parent; i >= 0; i = model.Joints[i].Parent)
            turn = Quaternion.Concatenate(turn, Rotations[i]);
        return turn;
    }

    private Vector3 RestOffset(int joint)
    {
        var (_, parent, position) = model.Joints[joint];
        return parent < 0 ? position : position - model.Joints[parent].Position;
    }

    /// <summary>Bends thigh and shin so that the foot's joint comes to its place, the knee to the side it has at rest.</summary>
    private void Reach(FootPlan plan)
    {
        var placed = Place();
        var target = model.Joints[plan.Foot].Position + plan.Step + new Vector3(moves[0].X, 0, moves[0].Z);
        target = Vector3.Lerp(placed[plan.Foot].Translation, target, plan.Weight);
        Matrix4x4.Invert(placed[model.Joints[plan.Thigh].Parent], out var intoParent);
        var way = Vector3.Transform(target, intoParent) - RestOffset(plan.Thigh);

        Vector3 upper = RestOffset(plan.Shin), lower = RestOffset(plan.Foot);
        float a = upper.Length(), b = lower.Length(), distance = MathF.Max(way.Length(), MathF.Abs(a - b) + 0.001f);
        if (distance > a + b)                                           // short legs stretch a little
        {
            float more = distance / (a + b) - 1;
            moves[plan.Shin] += upper * more;
            moves[plan.Foot] += lower * more;
            (a, b, upper, lower) = (a * (1 + more), b * (1 + more), upper * (1 + more), lower * (1 + more));
        }

        var along = Vector3.Normalize(way);
        float share = (a * a - b * b + distance * distance) / (2 * distance);
        var knee = along * share + KneeSide(upper, upper + lower, along) * MathF.Sqrt(MathF.Max(0, a * a - share * share));
        Rotations[plan.Thigh] = Between(upper, knee);
        Rotations[plan.Shin] = Between(lower, Vector3.Transform(way - knee, Quaternion.Conjugate(Rotations[plan.Thigh])));

        var toe = Quaternion.CreateFromYawPitchRoll(0, plan.ToePitch * MathF.PI / 180, 0);
        var flat = Quaternion.Concatenate(toe, Quaternion.Conjugate(TurnAbove(plan.Foot)));
        Rotations[plan.Foot] = Quaternion.Slerp(Rotations[plan.Foot], flat, plan.Weight);
    }

    private static Vector3 KneeSide(Vector3 knee, Vector3 foot, Vector3 along)
    {
        var rest = Vector3.Normalize(foot);
        var side = knee - rest * Vector3.Dot(knee, rest);
        if (side.Length() < 0.012f)
            side = Vector3.UnitZ;
        return Vector3.Normalize(side - along * Vector3.Dot(side, along));
    }

    private static Quaternion Between(Vector3 from, Vector3 to)
    {
        (from, to) = (Vector3.Normalize(from), Vector3.Normalize(to));
        return Quaternion.Normalize(new Quaternion(Vector3.Cross(from, to), 1 + Vector3.Dot(from, to)));
    }

    private sealed record FootPlan(int Thigh, int Shin, int Foot, float Weight, Vector3 Step, float ToePitch);
}
