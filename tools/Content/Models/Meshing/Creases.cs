using ContentTool.Models.Definitions;

namespace ContentTool.Models.Meshing;

/// <summary>Baked shade: how much of the way out of the surface is free. Cheap, and worth a lot in necks, armpits and under hats.</summary>
public static class Creases
{
    private const int Steps = 5;

    public static float[] Shade(ModelDefinition model, Part part, Surface surface)
    {
        float[] result = new float[surface.Positions.Length];
        for (int i = 0; i < result.Length; i++)
        {
            float closed = 0, weight = 0.34f;
            for (int step = 1; step <= Steps; step++)
            {
                float height = 0.012f + 0.02f * step * step;
                closed += MathF.Max(0, height - model.Distance(surface.Positions[i] + surface.Normals[i] * height, part.Stage)) / height * weight;
                weight *= 0.72f;
            }

            result[i] = Math.Clamp(1 - closed, 0, 1);
        }

        return result;
    }
}
