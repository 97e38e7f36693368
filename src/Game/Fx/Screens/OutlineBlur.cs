using OrvikClient.Figures;
using OrvikClient.Map;

namespace OrvikClient.Fx;

/// <summary>
/// On a camera: a soft glow round highlighted creatures, white for the player's own, coloured for others. A second camera draws them alone in one
/// colour, that picture is blurred, and lies before the camera; the creatures themselves are drawn over it by whoever highlights them.
/// </summary>
public sealed class OutlineBlur : Component
{
    private const float PlateDistance = 1.2f;
    private const int Samples = 15;
    private const int Middle = Samples / 2;

    /// <summary>The middle of a bell curve with a standard deviation of two pictures' points.</summary>
    private const float MiddleWeight = 0.19947115f;

    private readonly Color color = new(1, 0, 0);

    [NotCopied]
    private readonly Material blurMaterial = new(Shaders.WeightSample);

    private Camera sourceCam;
    private Camera sourceOutlineCamera;
    private RenderTarget renderTexture;
    private RenderTarget blurTexture;
    private RenderTarget finalTexture;
    private SceneObject plate;

    /// <summary>The player's creatures that are highlighted now.</summary>
    public List<CreatureView> playerCreatures { get; } = [];

    public List<CreatureView> enemyCreatures { get; } = [];

    protected override void OnCreate()
    {
        sourceCam = Owner.GetComponent<Camera>()!;
        int width = Math.Max(1, Engine.Screen.Width / 2), height = Math.Max(1, Engine.Screen.Height / 2);
        renderTexture = new RenderTarget("outline", width, height);
        blurTexture = new RenderTarget("outline half blurred", width, height, hasDepth: false);
        finalTexture = new RenderTarget("outline blurred", width, height, hasDepth: false);
        sourceOutlineCamera = new SceneObject("outline", Node).AddComponent<Camera>();
        sourceOutlineCamera.BeforeDraw += MyPreRender;
        sourceOutlineCamera.AfterDraw += MyPostRender;
        plate = AddPlate(finalTexture);
        Show(false);
    }

    protected override void OnLateUpdate()
    {
        bool isShown = playerCreatures.Count + enemyCreatures.Count > 0;
        Show(isShown);
        if (!isShown)
            return;
        sourceOutlineCamera.CopySettings(sourceCam);
        (sourceOutlineCamera.Depth, sourceOutlineCamera.Target) = (sourceCam.Depth - 1, renderTexture);
        (sourceOutlineCamera.Clear, sourceOutlineCamera.Background) = (CameraClear.Color, Color.Clear);
        sourceOutlineCamera.Mask = Layers.Mask(Layers.Highlite);
        float height = MathF.Tan(sourceCam.FieldOfView * Rotation.ToRadians / 2) * PlateDistance;
        plate.Node.LocalScale = new Vector3(height * sourceCam.Aspect, height, 1);
    }

    protected override void OnDestroy()
    {
        foreach (var picture in new[] { renderTexture, blurTexture, finalTexture })
            picture.Dispose();
    }

    private void Show(bool isShown)
    {
        sourceOutlineCamera.Enabled = isShown;
        plate.SetActive(isShown);
    }

    private void MyPreRender(Camera cam)
    {
        playerCreatures.ForEach(static x => x.SetSolidColor(Color.White));
        enemyCreatures.ForEach(x => x.SetSolidColor(color));
    }

    private void MyPostRender(Camera cam)
    {
        playerCreatures.ForEach(static x => x.RestoreFromSolidColor());
        enemyCreatures.ForEach(static x => x.RestoreFromSolidColor());
        SetBlurParams(1, 0);
        Engine.Stage.Painter?.Copy(renderTexture, blurTexture, blurMaterial);
        SetBlurParams(0, 1);
        Engine.Stage.Painter?.Copy(blurTexture, finalTexture, blurMaterial);
    }

    private void SetBlurParams(float du, float dv)
    {
        var samples = new Vector4[Samples];
        samples[Middle] = new Vector4(0, 0, MiddleWeight, 0);
        for (int i = 1; i <= Middle; i++)
        {
            float weight = MiddleWeight * MathF.Exp(-i * i / 8f), way = 2 * i - 0.5f;
            float x = way * du / renderTexture.Width, y = way * dv / renderTexture.Height;
            samples[Middle - i] = new Vector4(-x, -y, weight, 0);
            samples[Middle + i] = new Vector4(x, y, weight, 0);
        }

        blurMaterial.Set("_OffsetWeight", samples);
    }

    /// <summary>Shows a picture; scaled to the camera's view it covers all of it.</summary>
    private SceneObject AddPlate(Texture picture)
    {
        var shown = new SceneObject("plate", Node) { Layer = Layers.HighliteFX }.AddComponent<MeshRenderer>();
        shown.Mesh = new Mesh();
        shown.Mesh.Set(
            new Vector3[] { new(-1, -1, PlateDistance), new(-1, 1, PlateDistance), new(1, 1, PlateDistance), new(1, -1, PlateDistance) },
            new ushort[] { 0, 1, 2, 0, 2, 3 },
            textureCoordinates: new Vector2[] { new(0, 0), new(0, 1), new(1, 1), new(1, 0) });
        shown.SharedMaterial = new Material(Shaders.Unlit) { MainTexture = picture };
        shown.CastsShadows = false;
        return shown.Owner;
    }
}
