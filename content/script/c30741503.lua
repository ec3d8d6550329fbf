-- Dirgewright Chief Mourner
local s = GetID()

function s.isMachine(m) return m:IsFaceup() and m:IsRace(RACE_MACHINE) end

function s.operation(e, p)
  if Duel.SendToDeck(e:GetTargets(), SEQ_DECKSHUFFLE) == 0 then return end
  aux.SetFrom(p, function(card) return card:IsSetCard(0x11B) end, LOCATION_DECK)
end

function s.initial_effect(c)
  aux.AddLinkProcedure(c, nil, 2, 2, function(g) return g:Any(function(m) return m:IsLinkSetCard(0x11B) end) end)
  c:EnableReviveLimit()
  aux.AddDirge(c, {operation = s.operation, also = CATEGORY_FROM_DECK}, aux.ReturnsToDeck(s.isMachine, LOCATION_REMOVED, 0))
end
