namespace OrvikClient.Platform;

/// <summary>How fast an object moves, averaged over its last places.</summary>
public sealed class AccelerationSensor : Component
{
    private readonly Queue<(Vector3 Place, float Time)> places = new();

    /// <summary>How many places count.</summary>
    public int Samples { get; set; } = 10;

    /// <summary>Units a second; 0 until there are enough places.</summary>
    public float Acceleration { get; private set; }

    /// <summary>A frame ago.</summary>
    public float PrevAcceleration { get; private set; }

    /// <summary>Takes a place and gives the mean velocity; false while that is not known.</summary>
    public bool LinearAcceleration(Vector3 position, out Vector3 vector)
    {
        vector = Vector3.Zero;
        places.Enqueue((position, Frame.Time));
        if (places.Count > Samples)
            places.Dequeue();
        if (places.Count < Samples)
            return false;
        var sum = Vector3.Zero;
        foreach (var (before, after) in places.Zip(places.Skip(1)))
        {
            float seconds = after.Time - before.Time;
            if (seconds == 0)
                return false;
            sum += (after.Place - before.Place) / seconds;
        }

        vector = sum / (places.Count - 1);
        return true;
    }

    protected override void OnEnable() => Forget();

    protected override void OnDisable() => Forget();

    protected override void OnLateUpdate()
    {
        PrevAcceleration = Acceleration;
        LinearAcceleration(Node.Position, out var velocity);
        Acceleration = velocity.Length();
    }

    private void Forget()
    {
        places.Clear();
        Acceleration = PrevAcceleration = 0;
    }
}
