/*
 * Holds the table of loading screens as data, which LoadingScreenConfigurator filters and then
 * asks for the hint of the screen it chose.
 */
namespace Noxa;

/// <summary>The pictures of the loading screens: who sees which, and what is written below.</summary>
public sealed class LoadingScreensMap : DataAsset
{
    public List<Mapping> Map = [];

    /// <summary>
    /// Throws for an id that is not in the table; if an id occurs twice, the first entry wins.
    /// </summary>
    public Mapping GetMappingFor(int screenId) =>
        Map.Find(screen => screen.ScreenId == screenId)
            ?? throw new NotImplementedException($"LoadingScreen named {screenId} is not mapped!");

    public List<Mapping> GetEnabledScreens() => Map.FindAll(screen => screen.EnabledOnMobile);

    public sealed class Mapping
    {
        public bool EnabledOnWeb;
        public bool EnabledOnMobile;
        public int ScreenId;
        public FlowAction? Action;
        /// <summary>
        /// An entry that names no level is thus open from the start.
        /// </summary>
        public Level RequiresLevel = Level.Min;
        public Feature RequiresFeature;
        public SpecialBoosterType SpecialBoosterType;

        /// <summary>The hint.</summary>
        public TranslationKey? TranslationKey;
    }
}
