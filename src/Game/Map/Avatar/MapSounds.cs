using OrvikClient.Helpers;
using OrvikClient.Platform;
using RuvAzor.Data;

namespace OrvikClient.Map;

/// <summary>What is heard on the map: the player's steps, and the air of the hour and the world.</summary>
public sealed class MapSounds : Component
{
    private readonly FadeAudioSource air;
    private readonly float airVolume = 1;
    private readonly AudioClip? stepOnGround;
    private readonly AudioClip? stepInStoneWorld;

    /// <summary>Metres from one foot to the next.</summary>
    private readonly float stepLength = 2.7f;

    private Vector3 last;
    private float walked;

    protected override void OnStart()
    {
        CharacterViewController.S?.OnPositionUpdated += S_OnPositionUpdated;
        Map3D.S?.OnColorsChanged += S_OnColorsChanged;
        S_OnColorsChanged();
    }

    protected override void OnDestroy()
    {
        CharacterViewController.S?.OnPositionUpdated -= S_OnPositionUpdated;
        Map3D.S?.OnColorsChanged -= S_OnColorsChanged;
    }

    private void S_OnColorsChanged()
    {
        if (Map3D.S?.MapColors.ambience is { } name && Engine.Resources.Load<AudioClip>(name) is { } clip && clip != air.Clip)
            air.Fade(clip, airVolume, loop: true);
    }

    private void S_OnPositionUpdated(Vector3 place)
    {
        float way = Vector3.Distance(place, last);
        last = place;

        // Nobody makes a noise who is suddenly somewhere else.
        walked = way < stepLength ? walked + way : 0;
        if (walked < stepLength)
            return;
        walked -= stepLength;
        if ((MapLocationController.S?.MapLayer == MapLayerType.StoneWorld ? stepInStoneWorld : stepOnGround) is { } step)
            SoundManager.S?.PlayStruck(SoundManager.SoundSource.Scene, step);
    }
}
