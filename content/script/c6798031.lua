-- Embercrest Chain of Fires
local s, id = GetID()

function s.isEmbercrest(card) return card:IsSetCard(0x1BE) end
function s.isBeacon(m) return m:IsFaceup() and m:IsType(TYPE_XYZ) and m:IsSetCard(0x1BE) end
function s.hasFuel(m) return m:IsFaceup() and m:IsRank(4) and m:GetOverlayCount() > 0 end

function s.canNegate(e, p)
  return not e:GetHandler():HasFlagEffect(id) and aux.StopsAnEffect() and aux.AnswersOpponent(aux.IsMonsterEffect)(e, p)
    and Duel.Has(s.isBeacon, p, LOCATION_MZONE) and Duel.Has(s.hasFuel, p, LOCATION_MZONE)
end

function s.negate(e, p)
  if not Duel.SelectEffectYesNo(p, e:GetHandler(), aux.Stringid(id, 3)) then return end
  e:GetHandler():RegisterFlagEffect(id, RESET_PHASE + PHASE_END)
  Duel.Hint(HINT_CARD, p, id)
  local holder = Duel.Select(SELECT_DETACH_FROM, p, s.hasFuel, LOCATION_MZONE, 0):First()
  Duel.SendToGrave(Duel.SelectFrom(p, holder:GetOverlayGroup(), 1, 1, SELECT_DETACH_MATERIAL))
  Duel.NegateEffect()
end

function s.ashes(p) return Duel.Find(aux.AND(s.isEmbercrest, Card.IsCanBeEffectTarget), p, LOCATION_GRAVE) end

s.rake = {
  can = function(e, p) return aux.CanFeedDeck(s.ashes(p), 2, e, p) end,
  act = function(e, p) e:AddTargets(aux.SelectForDeck(s.ashes(p), 2, e, p)) end,
}

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{})
  c:RegisterEffect(Effect.Ignition{
    desc = 1, count = 1, key = 1, category = CATEGORY_TO_DECK | CATEGORY_DRAW | CATEGORY_FROM_GRAVE, target = s.rake,
    operation = function(e, p) if Duel.SendToDeck(e:GetTargets(), SEQ_DECKSHUFFLE) > 0 then Duel.Draw(p, 1) end end,
  })
  c:RegisterEffect(Effect.Watcher{event = EVENT_CHAIN_SOLVING, any = true, condition = s.canNegate, operation = s.negate})
end
