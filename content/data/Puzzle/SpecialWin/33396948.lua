--[[message
Whoever holds all five sides of the First Stone wins. You hold four.
]]
Debug.SetAIName("Quill")
Debug.ReloadFieldBegin(DUEL_ATTACK_FIRST_TURN, 5)
Debug.SetPlayerInfo(0, 1000, 0, 0)
Debug.SetPlayerInfo(1, 8000, 0, 0)

-- you
Debug.AddCard(33396948, 0, 0, LOCATION_DECK, 0, POS_FACEDOWN_DEFENSE) -- First Stone, the Listening Face
Debug.AddCard(7902349, 0, 0, LOCATION_HAND, 0, POS_FACEDOWN_DEFENSE) -- First Stone, Morning Side
Debug.AddCard(70903634, 0, 0, LOCATION_HAND, 0, POS_FACEDOWN_DEFENSE) -- First Stone, Evening Side
Debug.AddCard(44519536, 0, 0, LOCATION_HAND, 0, POS_FACEDOWN_DEFENSE) -- First Stone, Mossy Side
Debug.AddCard(8124921, 0, 0, LOCATION_HAND, 0, POS_FACEDOWN_DEFENSE) -- First Stone, Buried Side
Debug.AddCard(70368879, 0, 0, LOCATION_HAND, 0, POS_FACEDOWN_DEFENSE) -- Borrowed Lantern

-- your opponent
Debug.AddCard(201260, 1, 1, LOCATION_MZONE, 2, POS_FACEUP_ATTACK) -- The Moor, Awake

Debug.ReloadFieldEnd()
Debug.ShowHint("Whoever holds all five sides of the First Stone wins. You hold four.")
aux.BeginPuzzle()

--[[
Solution:
Draw the fifth side with Borrowed Lantern.
]]
-- > activate Borrowed Lantern
