using Oskavel.Engine.Graphics;

namespace Oskavel.Game.Core;

/// <summary>Finds the material for a part of a model by its name.</summary>
public sealed class MaterialsConfig
{
    public enum CheckTypes
    {
        Equals = 0,

        /// <summary>The setting's name contains the name that is asked for.</summary>
        Contains = 1,
    }

    public bool EnableMaterialsAutoReplace { get; set; } = true;

    public IReadOnlyList<MatSetting> MatSettings { get; set; } = [];

    /// <summary>The material of the first setting that matches; null when none does, or the name is blank.</summary>
    public Material? GetMaterial(string? matName) => string.IsNullOrWhiteSpace(matName)
        ? null
        : MatSettings.FirstOrDefault(setting => setting.CheckType == CheckTypes.Equals
            ? setting.MeshName == matName
            : setting.MeshName.Contains(matName, StringComparison.Ordinal))?.Material;

    public sealed record MatSetting(CheckTypes CheckType, string MeshName, Material? Material);
}
