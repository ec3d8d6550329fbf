-- Tessel Dolphin
local s = GetID()

function s.isCyberse(m) return m:IsRace(RACE_CYBERSE) end

function s.initial_effect(c)
  aux.AddLinkProcedure(c, s.isCyberse, 2, 3)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger({event = EVENT_SPECIAL_SUMMONED, condition = aux.WasSummonedBy(REASON_LINK)}, aux.Revives(aux.IsTesselPiece)))
end
