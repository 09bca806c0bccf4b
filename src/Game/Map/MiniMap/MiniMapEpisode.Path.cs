namespace Noxa;

public sealed partial class MiniMapEpisode
{
    /// <summary>The road's bend around one side of an entry. Its pieces are found by their names.</summary>
    private readonly record struct PathObj(SceneObject Whole)
    {
        public Image PinImage => Piece("Pin").GetComponent<Image>()!;

        /// <param name="isStart">The road begins here.</param>
        /// <param name="isEnd">It ends here.</param>
        /// <param name="isUnlocked">The player may go on to the next episode.</param>
        /// <param name="isCurrent">The player may play this one.</param>
        public void Setup(bool isStart, bool isEnd, bool isUnlocked, bool isCurrent)
        {
            Piece("Start").Active = isStart && !isUnlocked;
            Piece("StartUnlocked").Active = isStart && isUnlocked;
            Piece("Path").Active = !isStart && !isUnlocked && !isEnd;
            Piece("PathUnlocked").Active = isUnlocked && !isStart && !isEnd;
            Piece("PathCurrent").Active = isCurrent && !isStart;
            Piece("End").Active = isEnd && !isUnlocked;
            Piece("EndUnlocked").Active = isEnd && isCurrent;
            Piece("Pin").Active = isUnlocked || isCurrent;
        }

        private SceneObject Piece(string name) => Whole.Find(name)!;
    }
}
