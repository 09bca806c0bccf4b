/*
 * Passes the arguments on and returns the exit code.
 */
using Noxa.Solver;

return new SolverCommand().Run(args);
