-- Quirlish Queen Eggcup
local s, id = GetID()

function s.isSpellOrTrap(c) return c:IsSetCard(0x1BF) and not c:IsMonster() end
function s.isPawn(c) return c:IsSetCard(0x1BF) and c:IsMonster() and c:IsAbleToRemove() end

function s.callPawn(_, p)
  if Duel.Has(s.isPawn, p, LOCATION_DECK) and Duel.SelectYesNo(p, aux.Stringid(id, 2)) then aux.BanishOwn(p, s.isPawn, LOCATION_DECK) end
end

function s.initial_effect(c)
  aux.AddLinkProcedure(c, nil, 2, 3, function(g) return g:Any(Card.IsSetCard, 0x1BF) end)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger({event = EVENT_SPECIAL_SUMMONED, count = 1, key = 1}, aux.Searches(s.isSpellOrTrap)))
  aux.AddQuirlishReturn(c, 300, 1, s.callPawn, CATEGORY_BANISH | CATEGORY_FROM_DECK)
end
