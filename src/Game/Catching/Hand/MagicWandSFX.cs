using OrvikClient.Platform;

namespace OrvikClient.Catching;

/// <summary>Lets the beams on its object sound bright while the wand moves fast and muffled while it is still.</summary>
public sealed class MagicWandSFX : Component
{
    private readonly float minAcceleration;
    private readonly int minFreq = 10;
    private readonly float maxAcceleration = 9;
    private readonly int maxFreq = 22000;
    private readonly Curve freqK = Curve.Parse("0:0 1:1");

    [NotCopied]
    private AudioSource[] filtered = [];

    public AccelerationSensor? Sensor { get; set; }

    public void UpdateFrequency()
    {
        if (!Sensor.IsAlive())
            return;
        float t = Math.Clamp((Sensor.Acceleration - minAcceleration) / (maxAcceleration - minAcceleration), 0, 1);
        float cutoff = minFreq + (maxFreq - minFreq) * freqK.Evaluate(t);
        foreach (var source in filtered)
            source.LowPass = cutoff;
    }

    protected override void OnCreate() => filtered = [.. Owner.GetComponentsInChildren<AudioSource>(includeInactive: true)];

    protected override void OnEnable() => UpdateFrequency();

    protected override void OnLateUpdate() => UpdateFrequency();
}
