--[[message
Whoever runs out of life points (LP) loses. When your opponent has no monsters, yours can attack directly: each takes away LP equal to its ATK.
Press “Battle”, then attack with your monster.
Win before your turn ends.
]]
Debug.SetAIName("Quill")
Debug.ReloadFieldBegin(DUEL_ATTACK_FIRST_TURN, 5)
Debug.SetPlayerInfo(0, 1000, 0, 0)
Debug.SetPlayerInfo(1, 1700, 0, 0)

-- you
Debug.AddCard(201000, 0, 0, LOCATION_MZONE, 2, POS_FACEUP_ATTACK) -- Peat Cutter Osk

Debug.ReloadFieldEnd()
Debug.ShowHint("Press “Battle”, then attack with your monster.")
aux.BeginPuzzle()

--[[
Solution:
Enter the Battle Phase and attack with Peat Cutter Osk.
]]
-- > attack with Peat Cutter
